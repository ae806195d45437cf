/*
 * Shows the form for a new card and keeps CardFormService in step with it. Reports from the
 * gateway and changes of name or CVV are written to the service, and check() then validates what
 * the service holds to set isComplete. Number and expiry are handed over only while the gateway
 * finds them valid, the CVV only while its length fits the network. The last report and the typed
 * CVV also stay here as signals, from which the error texts are computed.
 */
import {
  type AfterViewInit,
  Component,
  DestroyRef,
  ElementRef,
  computed,
  inject,
  output,
  signal,
  viewChild,
} from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { ToastService } from '../../../core/ui/toast.service';
import { VexaButton } from '../../../shared/button/vexa-button';
import { VexaIcon } from '../../../shared/icon/vexa-icon';
import { InputLabel } from '../../../shared/input-label/input-label';
import { CARD_FORM_ERRORS, CARD_FORM_FIELDS, CARD_FORM_LABELS } from '../../wallet/constants/cards';
import { PAYMENT_ERROR_MESSAGES } from '../../wallet/constants/payment-errors';
import { validateNewCard } from '../payment-check';
import type { CardFormMeta } from '../../wallet/payment.records';
import { WALLET_ANALYTICS } from '../../wallet/wallet-analytics';
import { CardFormService } from './card-form.service';

type CheckedField = 'card' | 'expiry' | 'cvv';

/** A new card. The gateway formats and judges number and expiry while they are typed. */
@Component({
  selector: 'wallet-add-card',
  imports: [InputLabel, VexaButton, VexaIcon],
  templateUrl: './wallet-add-card.html',
  styleUrl: './wallet-add-card.css',
})
export class WalletAddCard implements AfterViewInit {
  /**
   * Handed to takeUntilDestroyed explicitly, because watchFields runs outside an injection
   * context.
   */
  private readonly destroyRef = inject(DestroyRef);
  private readonly cardForm = inject(CardFormService);
  private readonly toastService = inject(ToastService);

  readonly paymentClick = output<void>();

  private readonly form = viewChild.required<ElementRef<HTMLFormElement>>('form');
  private readonly card = viewChild.required<InputLabel>('card');
  private readonly expiry = viewChild.required<InputLabel>('expiry');
  private readonly cvv = viewChild.required<InputLabel>('cvv');

  protected readonly labels = CARD_FORM_LABELS;
  protected readonly fields = CARD_FORM_FIELDS;
  protected readonly payNames = WALLET_ANALYTICS.IMPRESSION.PAY_BUTTON;
  protected readonly payAttributes = ['{}'];
  protected readonly isSaved = signal(false);
  protected readonly isComplete = signal(false);
  /**
   * Empty until the first report, so there is neither a verdict nor a CVV length before it.
   */
  private readonly cardFormMeta = signal<CardFormMeta>({});
  private readonly typedCvv = signal('');
  private isGatewayMissing = false;
  /** Nobody is told off while still typing for the first time. */
  private readonly visited = signal<Partial<Record<CheckedField, boolean>>>({});

  protected readonly cardError = computed(() => this.errorOf('card'));
  protected readonly expiryError = computed(() => this.errorOf('expiry'));
  /**
   * With a cvvLength of 3, a visited '12' shows the error and '123' doesn't. Nothing shows while
   * the field is empty or the length unknown.
   */
  protected readonly cvvError = computed(() => {
    const cvv = this.typedCvv();
    const { cvvLength } = this.cardFormMeta();
    const isWrong = !!cvv && !!cvvLength && cvv.length !== cvvLength;
    return this.visited().cvv && isWrong ? CARD_FORM_ERRORS.CVV.TEXT : '';
  });

  /**
   * Clears what an earlier form left in the shared service, before any field writes to it.
   */
  constructor() {
    this.cardForm.resetNewCardFormData();
  }

  /**
   * The fields are required view children and can't be read before the view exists.
   */
  ngAfterViewInit(): void {
    this.watchFields();
  }

  protected visit(field: CheckedField): void {
    // Without it nothing that is typed would ever be complete.
    if (this.isGatewayMissing) this.watchFields();
    // A field left empty counts as not visited, so it shows no error.
    const text = this[field]().getVexaInputElement()?.nativeElement.value;
    this.visited.update((visited) => ({ ...visited, [field]: !!text }));
  }

  protected changeName(name: string): void {
    this.cardForm.setNewCardFormData(CARD_FORM_FIELDS.NAME, name);
    this.check();
  }

  protected changeCvv(cvv: string): void {
    // The order matters: keepCvv reads this signal, and check reads what keepCvv stored.
    this.typedCvv.set(cvv);
    this.keepCvv();
    this.check();
  }

  protected toggleSaveCard(): void {
    this.isSaved.update((isSaved) => !isSaved);
    // Reads the signal after the update, so the service gets the new choice.
    this.cardForm.setNewCardFormData(CARD_FORM_FIELDS.SAVE, this.isSaved() ? 1 : 0);
  }

  protected proceed(): void {
    // Validates anew instead of relying on isComplete, because the toast needs to know which error
    // it is.
    const { error } = validateNewCard(this.cardForm.getNewCardFormData());
    if (error) void this.toastService.present(PAYMENT_ERROR_MESSAGES[error]);
    else this.paymentClick.emit();
  }

  private watchFields(): void {
    const inputOf = (field: InputLabel) =>
      field.getVexaInputElement()?.nativeElement as HTMLInputElement;
    // Reset before loading, so that visiting more fields meanwhile doesn't start a second watch.
    // Only another failure sets it again.
    this.isGatewayMissing = false;
    this.cardForm
      .formatAddNewCardForm({
        form: this.form().nativeElement,
        card: inputOf(this.card()),
        expiry: inputOf(this.expiry()),
        cvv: inputOf(this.cvv()),
      })
      .pipe(takeUntilDestroyed(this.destroyRef))
      .subscribe({
        next: (meta) => this.keepReport(meta),
        error: () => {
          this.isGatewayMissing = true;
          void this.toastService.present(PAYMENT_ERROR_MESSAGES.unknown);
        },
      });
  }

  private keepReport(meta: CardFormMeta): void {
    // Must come first, as keepCvv takes the CVV length from this signal.
    this.cardFormMeta.set(meta);
    const { card, expiry } = meta.validation ?? {};
    const textOf = (field: InputLabel) => field.getVexaInputElement()?.nativeElement.value;
    const { CARD, EXPIRY, NETWORK } = CARD_FORM_FIELDS;
    this.cardForm.setNewCardFormData(NETWORK, meta.network);
    // Undefined takes back a number that was valid before the customer changed it, so a payment
    // can't use the old one. The expiry works the same way.
    this.cardForm.setNewCardFormData(CARD, card?.valid ? textOf(this.card()) : undefined);
    this.cardForm.setNewCardFormData(EXPIRY, expiry?.valid ? textOf(this.expiry()) : undefined);
    this.keepCvv();
    this.check();
  }

  /** The network says how long it is, and may be known only after the CVV was typed. */
  private keepCvv(): void {
    const cvv = this.typedCvv();
    // While the length is unknown it is undefined, which no text length equals, so the CVV is held
    // back. The next report runs this again.
    const isRight = cvv.length === this.cardFormMeta().cvvLength;
    this.cardForm.setNewCardFormData(CARD_FORM_FIELDS.CVV, isRight ? cvv : undefined);
  }

  /**
   * Has to follow the writes to the service, since it judges what is stored there and not what the
   * inputs show.
   */
  private check(): void {
    this.isComplete.set(validateNewCard(this.cardForm.getNewCardFormData()).isValid);
  }

  private errorOf(field: 'card' | 'expiry'): string {
    const verdict = this.cardFormMeta().validation?.[field];
    // A valid field shows nothing, even if its report still carries an old message. Without any
    // verdict the text is empty too.
    return this.visited()[field] && !verdict?.valid ? (verdict?.message ?? '') : '';
  }
}

import {
  Component,
  DOCUMENT,
  ElementRef,
  Injector,
  afterNextRender,
  booleanAttribute,
  computed,
  inject,
  input,
  output,
  signal,
} from '@angular/core';
import { TOAST_TEXTS } from '../../../core/constants/toast-texts';
import { DateService } from '../../../core/text/date.service';
import { ToastService } from '../../../core/ui/toast.service';
import { VexaIcon } from '../../../shared/icon/vexa-icon';
import { CartCurrentState } from '../cart.records';

/** To build a date format for them would hold up the first list of products. */
const MONTHS = 'Jan Feb Mar Apr May Jun Jul Aug Sep Oct Nov Dec'.split(' ');

/** Add, then minus and plus around the quantity. It is drawn by the hundred: plain elements only. */
@Component({
  selector: 'add-to-cart-button',
  imports: [VexaIcon],
  host: { '[class.large]': 'isLargeButtonType()' },
  templateUrl: './add-to-cart-button.html',
  styleUrl: './add-to-cart-button.css',
})
export class AddToCartButton {
  private readonly document = inject(DOCUMENT);
  private readonly injector = inject(Injector);
  private readonly element = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly toastService = inject(ToastService);
  private readonly dateService = inject(DateService);

  readonly skuId = input<number | null>();
  readonly step = input(1);
  /** The customer has changed this quantity, and waits for what the server says. */
  readonly isLoading = input(false, { transform: booleanAttribute });
  readonly maxQty = input<number | null | undefined>(10);
  readonly currentQty = input(0);
  readonly isOOS = input(false, { transform: booleanAttribute });
  readonly variantOptions = input<string | null>();
  readonly nextAvailableDate = input<string | null>();
  readonly primaryText = input<string | null | undefined>('ADD');
  readonly multipleVariantsAdded = input(false, { transform: booleanAttribute });
  readonly isLargeButtonType = input(false, { transform: booleanAttribute });
  readonly cartCurrentState = input<CartCurrentState>();
  readonly oosBtnInfo = input<{ title?: string; subtitle?: string } | null>();

  readonly handleAdd = output<number>();
  readonly handleIncrement = output<number>();
  readonly handleDecrement = output<number>();
  readonly handleVariantClick = output<void>();

  protected readonly isMaxReached = computed(
    () => this.currentQty() + this.step() > (this.maxQty() ?? 0),
  );
  protected readonly isUpdating = computed(
    () => this.isLoading() && this.cartCurrentState() === CartCurrentState.UPDATING_CART,
  );
  /** The button to add then stands under a thumb that may still be tapping minus. */
  protected readonly wasTakenOut = signal(false);
  protected readonly nextDay = computed(() => {
    const date = this.dateService.dateFromText(this.nextAvailableDate());
    return date && `${date.getDate()} ${MONTHS[date.getMonth()]}`;
  });

  protected add(): void {
    this.handleAdd.emit(1);
    this.keepFocus();
  }

  /** 0 takes the line out of the cart. */
  protected decrement(): void {
    const quantity = Math.max(0, this.currentQty() - this.step());
    if (!quantity) this.wasTakenOut.set(true);
    this.handleDecrement.emit(quantity);
    if (!quantity) this.keepFocus();
  }

  protected increment(): void {
    if (this.isMaxReached()) void this.toastService.present(TOAST_TEXTS.MAX_REACHED);
    else this.handleIncrement.emit(this.currentQty() + this.step());
  }

  /** The button that had it makes room for others: plus is the last of them. */
  private keepFocus(): void {
    const focused = this.document.activeElement;
    if (!this.element.contains(focused)) return;
    const move = () =>
      focused?.isConnected ||
      this.element.querySelector<HTMLElement>('button:last-of-type')?.focus();
    afterNextRender({ write: move }, { injector: this.injector });
  }
}

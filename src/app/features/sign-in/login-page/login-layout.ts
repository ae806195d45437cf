import {
  Component,
  ElementRef,
  computed,
  inject,
  input,
  linkedSignal,
  output,
  signal,
} from '@angular/core';
import { SaClick } from '../../../core/analytics/sa-click';
import { environment } from '../../../../environments/environment';
import { INPUT_CONSTANTS } from '../../../core/constants/inputs';
import { VexaButton } from '../../../shared/button/vexa-button';
import { VexaIcon } from '../../../shared/icon/vexa-icon';
import { InputLabel } from '../../../shared/input-label/input-label';
import { LOGIN_ANALYTICS } from '../login-analytics';
import { SignInFrame } from '../sign-in-frame/sign-in-frame';

const NUMBER_LENGTH = 10;
const INVALID_NUMBER = 'Oh no! This mobile number is invalid.';

@Component({
  selector: 'login-layout',
  imports: [InputLabel, SaClick, SignInFrame, VexaButton, VexaIcon],
  templateUrl: './login-layout.html',
  styleUrl: './login-layout.css',
})
export class LoginLayout {
  readonly isLoading = input(false);
  readonly canSkip = input(false);
  /** What a code was asked for before, so that nobody types it again after a failure. */
  readonly lastNumber = input<number>();
  readonly handleRequestOtp = output<number>();
  /** The number that a code was asked for is no longer the one that the customer wants. */
  readonly handleNumberChange = output<void>();
  readonly handleSkip = output<void>();

  protected readonly isFocussed = signal(false);
  protected readonly digits = linkedSignal(() => String(this.lastNumber() ?? ''));
  private readonly isChecked = signal(false);

  protected readonly mobileNumber = computed(() => Number(this.digits()));
  protected readonly isComplete = computed(
    () => String(this.mobileNumber()).length === NUMBER_LENGTH,
  );
  protected readonly inputError = computed(() =>
    this.isChecked() && this.digits() && !this.isComplete() ? INVALID_NUMBER : '',
  );

  protected readonly numberLength = NUMBER_LENGTH;
  protected readonly inputType = INPUT_CONSTANTS.TYPES.NUMBER;
  protected readonly analyticsConstants = LOGIN_ANALYTICS;
  protected readonly saAttributeListError = [JSON.stringify({ error_text: INVALID_NUMBER })];
  protected readonly policies = environment.recaptcha;
  protected readonly tagline = [
    'Choose fresh,',
    'small-batch, homemade',
    'groceries, every day!',
  ] as const;

  constructor() {
    const element = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
    // On the way down: before the field's own piece reads what was typed.
    element.addEventListener('input', ({ target }) => keepNumber(target as HTMLInputElement), true);
  }

  protected updateMobileNumber(text: string): void {
    if (text === this.digits()) return;
    // The last keys may be told only after the field was left.
    this.isChecked.set(!this.isFocussed());
    this.digits.set(text);
    this.handleNumberChange.emit();
    // The last digit asks for the code: nobody has to look for a button.
    this.generateOtp();
  }

  protected checkValidNumber(): void {
    this.isFocussed.set(false);
    this.isChecked.set(true);
  }

  /** The field would cut a number from the clipboard, whose prefix and blanks take up room. */
  protected takeWholeNumber(event: InputEvent): void {
    const text = event.data ?? event.dataTransfer?.getData('text/plain') ?? '';
    const digits = text.replace(/\D/g, '');
    if (digits.length < NUMBER_LENGTH) return;
    event.preventDefault();
    this.updateMobileNumber(digits.slice(-NUMBER_LENGTH));
  }

  protected generateOtp(): void {
    if (this.isComplete()) this.handleRequestOtp.emit(this.mobileNumber());
  }
}

/** "+91" stands before the field: typed once more, or as a 0, it is no part of the number. */
function keepNumber(field: HTMLInputElement): void {
  const isPrefixBegun = /^\+9?$/.test(field.value);
  const digits = field.value.replace(/^(\+91|0+)/, '').replace(/\D/g, '');
  if (!isPrefixBegun && digits !== field.value) field.value = digits;
}

/*
 * Takes a one-time code through a single input field and spreads its characters over separate
 * boxes. Typed text is cleaned, written back to the field and put into the `code` model, from
 * which the boxes and the active one are derived.
 */
import {
  type AfterViewInit,
  Component,
  type ElementRef,
  booleanAttribute,
  computed,
  input,
  model,
  signal,
  viewChild,
} from '@angular/core';
import { SaClick } from '../../../core/analytics/sa-click';
import { SaImpression } from '../../../core/analytics/sa-impression';
import { LOGIN_ANALYTICS } from '../login-analytics';

export const OTP_LENGTH = 6;

/** Six boxes that show what is typed into the one field over them, which the phone can fill in. */
@Component({
  selector: 'otp-input',
  imports: [SaClick, SaImpression],
  templateUrl: './otp-input.html',
  styleUrl: './otp-input.css',
})
export class OtpInput implements AfterViewInit {
  readonly code = model('');
  readonly isRefused = input(false, { transform: booleanAttribute });

  readonly isFocussed = signal(false);
  private readonly field = viewChild.required<ElementRef<HTMLInputElement>>('field');

  protected readonly analyticsConstants = LOGIN_ANALYTICS;
  /**
   * A code of '12' gives '1', '2' and four empty texts, so the number of boxes stays the same.
   */
  protected readonly digits = computed(() =>
    Array.from({ length: OTP_LENGTH }, (_, index) => this.code()[index] ?? ''),
  );
  /**
   * After '12' the box with index 2 is active. A full code would point to 6, so it stays at 5; -1
   * means none.
   */
  protected readonly activeBox = computed(() =>
    this.isFocussed() ? Math.min(this.code().length, OTP_LENGTH - 1) : -1,
  );

  ngAfterViewInit(): void {
    this.focus();
  }

  focus(): void {
    this.field().nativeElement.focus({ preventScroll: true });
  }

  protected onInputChange(): void {
    const field = this.field().nativeElement;
    const code = field.value.replace(/\D/g, '').slice(0, OTP_LENGTH);
    // Needed even if the code stays the same: '12a' becomes '12' again, the model sees no change,
    // and the letter would remain in the field.
    field.value = code;
    this.code.set(code);
  }

  /** The boxes show no caret between digits: typing goes on at the end. */
  protected moveCaretToEnd(): void {
    const field = this.field().nativeElement;
    field.setSelectionRange(field.value.length, field.value.length);
  }
}

/*
 * Shows the form for entering the code and passes the customer's wishes on as outputs. It sends
 * nothing itself: the parent supplies the loading state and the error text.
 */
import { Component, computed, input, model, output, viewChild } from '@angular/core';
import { SaClick } from '../../../core/analytics/sa-click';
import { SaImpression } from '../../../core/analytics/sa-impression';
import { VexaButton } from '../../../shared/button/vexa-button';
import { VexaIcon } from '../../../shared/icon/vexa-icon';
import { LOGIN_ANALYTICS } from '../login-analytics';
import { SignInFrame } from '../sign-in-frame/sign-in-frame';
import { OTP_LENGTH, OtpInput } from './otp-input';
import { ResendOtp } from './resend-otp';

@Component({
  selector: 'otp-verification-layout',
  imports: [OtpInput, ResendOtp, SaClick, SaImpression, SignInFrame, VexaButton, VexaIcon],
  templateUrl: './otp-verification-layout.html',
  styleUrl: './otp-verification-layout.css',
})
export class OtpVerificationLayout {
  readonly mobileNumber = input<number>();
  readonly code = model('');
  readonly loading = input(false);
  readonly errorMessage = input('');
  /**
   * Carries no code: the parent reads it from the two-way `code` model.
   */
  readonly handleSubmitOtp = output<void>();
  readonly handleResendOtp = output<void>();
  readonly handleBack = output<void>();

  protected readonly otpInput = viewChild.required(OtpInput);
  /**
   * Length is enough of a check for typed codes, since the input drops all but digits and cuts at
   * the same length.
   */
  protected readonly submitDisabled = computed(() => this.code().length !== OTP_LENGTH);

  protected readonly analyticsConstants = LOGIN_ANALYTICS;
  protected readonly tagline = [
    'Personally picked',
    'Expert approved',
    'Taste tested treasures',
  ] as const;

  protected resendOtp(): void {
    this.handleResendOtp.emit();
    // The tap on resend may take the focus from the field; giving it back lets the customer type
    // the new code at once.
    this.otpInput().focus();
  }
}

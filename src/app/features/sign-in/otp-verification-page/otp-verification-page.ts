/*
 * Takes the one-time code, typed or read from a message, has it checked through `LoginAdapter` and
 * follows the outcome in the store. Each change of the code goes through `updateCode` to
 * `submitOtp`, which lets through only a full code while no other check runs. The answer comes
 * back as a state change, which an effect hands to `followAuthState`; from there a code corrected
 * in the meantime is sent, the keyboard is closed or a new code is announced. The layout only
 * displays the signals and reports what the customer does.
 */
import {
  Component,
  DOCUMENT,
  DestroyRef,
  computed,
  effect,
  inject,
  linkedSignal,
  signal,
  untracked,
} from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import { NavigationError, Router } from '@angular/router';
import type { ViewWillEnter, ViewWillLeave } from '@ionic/angular';
import { RecaptchaService } from '../../../core/api/recaptcha.service';
import { PlatformService } from '../../../core/native/platform.service';
import { RouterService } from '../../../core/navigation/router.service';
import { SmsService } from '../../../core/session/sms.service';
import { ToastService } from '../../../core/ui/toast.service';
import { closeKeyboard } from '../close-keyboard';
import { LoginAdapter } from '../login.adapter';
import { AuthCurrentState } from '../sign-in.records';
import { LOGIN_STATUS_BAR_COLOUR } from '../status-bar-colour';
import { errorText } from './error-text';
import { OTP_LENGTH } from './otp-input';
import { OtpVerificationLayout } from './otp-verification-layout';

@Component({
  selector: 'otp-verification-page',
  imports: [OtpVerificationLayout],
  template: `
    <otp-verification-layout
      [mobileNumber]="mobileNumber()"
      [code]="code()"
      [loading]="isSigningIn()"
      [errorMessage]="inputError()"
      (codeChange)="updateCode($event)"
      (handleSubmitOtp)="submitOtp()"
      (handleResendOtp)="resendOtp()"
      (handleBack)="goBack()"
    />
  `,
})
export class OtpVerificationPage implements ViewWillEnter, ViewWillLeave {
  private readonly document = inject(DOCUMENT);
  private readonly adapter = inject(LoginAdapter);
  private readonly platformService = inject(PlatformService);
  private readonly recaptchaService = inject(RecaptchaService);
  private readonly routerService = inject(RouterService);
  private readonly toastService = inject(ToastService);

  /**
   * `requireSync` makes `toSignal` throw unless the stream emits at once, and in return the
   * signal's type has no initial undefined.
   */
  protected readonly mobileNumber = toSignal(this.adapter.mobileNumber$, { requireSync: true });
  private readonly verifyingOtp = toSignal(this.adapter.verifyingOtp$);
  private readonly verifyingOtpSuccess = toSignal(this.adapter.verifyingOtpSuccess$);
  /** Home, when its code couldn't be fetched. */
  private readonly isNextPageLost = signal(false);
  /** Until the page is left: an accepted code is used up, and home may take its time. */
  protected readonly isSigningIn = computed(
    () => !!(this.verifyingOtp() || this.verifyingOtpSuccess()) && !this.isNextPageLost(),
  );
  private readonly authState = toSignal(this.adapter.authState$, { requireSync: true });
  private readonly authError = toSignal(this.adapter.authErrorMessage$, { requireSync: true });

  /**
   * Kept as text, because a number would lose leading zeros and with them the length that
   * `submitOtp` checks.
   */
  protected readonly code = signal('');
  /** Stands until the customer types again. */
  protected readonly inputError = linkedSignal(() => errorText(this.authError()));
  /**
   * Set by `resendOtp` and cleared by the first state after it that isn't SENDING_OTP.
   */
  private isAwaitingNewCode = false;
  /**
   * The code that was last sent for checking, empty before the first; compared with `code` when a
   * refusal arrives.
   */
  private checkedCode = '';

  constructor() {
    // Built anew after an error, the page has lost the code that was refused.
    this.inputError.set('');
    this.readSms();
    inject(Router)
      .events.pipe(takeUntilDestroyed())
      .subscribe((event) => {
        // Counts only after an accepted code. It ends `isSigningIn`, which makes the button usable
        // again, and `submitOtp` then retries the navigation instead of the code.
        if (event instanceof NavigationError) this.isNextPageLost.set(!!this.verifyingOtpSuccess());
      });
    effect(() => {
      const state = this.authState();
      // Only the state may trigger the effect. `followAuthState` also reads the code and the
      // error, and if these were tracked, each keystroke after a refusal would run it again.
      untracked(() => this.followAuthState(state));
    });
  }

  ionViewWillEnter(): void {
    void this.platformService.setStatusBarCustom(LOGIN_STATUS_BAR_COLOUR);
  }

  ionViewWillLeave(): void {
    closeKeyboard(this.document);
  }

  /** The last digit submits: nobody has to look for a button. */
  protected updateCode(code: string): void {
    // Must be set before `submitOtp` reads it. Calling that on each change is fine, as it turns an
    // incomplete code away.
    this.code.set(code);
    this.inputError.set('');
    this.submitOtp();
  }

  protected submitOtp(): void {
    if (this.isNextPageLost()) {
      this.isNextPageLost.set(false);
      void this.routerService.goToHomePage();
      return;
    }
    const mobileNumber = this.mobileNumber();
    // A submission during a running check is dropped here, not queued; `checkCorrectedCode` picks
    // up a code that was changed meanwhile.
    if (this.code().length !== OTP_LENGTH || this.isSigningIn() || !mobileNumber) return;
    this.checkedCode = this.code();
    this.adapter.verifyOtp(mobileNumber, Number(this.checkedCode));
  }

  protected resendOtp(): void {
    const mobileNumber = this.mobileNumber();
    if (!mobileNumber) return;
    this.code.set('');
    // Marks the coming answer as one to announce. The request that led to this page isn't marked,
    // so its success brings no toast when the page opens.
    this.isAwaitingNewCode = true;
    this.adapter.requestOtp(mobileNumber);
  }

  protected goBack(): void {
    void this.routerService.handleBackButtonClick();
  }

  private readSms(): void {
    // The callback may be called after the page is destroyed; the flag then makes it do nothing.
    // Must run in the constructor, because `inject` needs its context.
    let isOpen = true;
    inject(DestroyRef).onDestroy(() => (isOpen = false));
    void inject(SmsService).setListener((code) => {
      if (isOpen) this.updateCode(code);
    });
  }

  private followAuthState(state: AuthCurrentState): void {
    if (state === AuthCurrentState.VERIFYING_OTP_SUCCESS) {
      closeKeyboard(this.document);
      this.recaptchaService.removeScript();
    }
    // Comes before the check for an awaited code, which returns early in the usual case.
    if (state === AuthCurrentState.VERIFYING_OTP_FAILED) this.checkCorrectedCode();
    // SENDING_OTP keeps the wait open; each other state ends it, and only a success is announced.
    if (!this.isAwaitingNewCode || state === AuthCurrentState.SENDING_OTP) return;
    this.isAwaitingNewCode = false;
    if (state === AuthCurrentState.SENDING_OTP_SUCCESS) {
      // At the top: the keyboard is open.
      void this.toastService.present('A new OTP has been sent to your mobile number', {
        position: 'top',
      });
    }
  }

  /** What was refused is not what stands in the field by now. */
  private checkCorrectedCode(): void {
    // A refusal is a message text. An error object from a failed request, such as one with a
    // title, starts no new check: its message stays and the customer decides.
    const isRefusal = this.authError() && typeof this.authError() === 'string';
    // The same code would be refused again, so it isn't resent. With 123456 refused and 123457 in
    // the field a new check starts; with 12345 only the message goes, since `submitOtp` turns the
    // short code away.
    if (!isRefusal || !this.checkedCode || this.code() === this.checkedCode) return;
    this.inputError.set('');
    this.submitOtp();
  }
}

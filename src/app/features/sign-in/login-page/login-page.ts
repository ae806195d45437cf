/*
 * Connects the sign-in form with the auth state in the store. A requested number goes out through
 * the adapter, and the outcome comes back as a state that an effect follows. Since the code page
 * changes the same state, a flag decides whether an outcome belongs to this page and may open the
 * code page.
 */
import { Component, DOCUMENT, effect, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import type { ViewWillEnter } from '@ionic/angular';
import { StartUp } from '../../../core/session/session-ports';
import { PlatformService } from '../../../core/native/platform.service';
import { RouterService } from '../../../core/navigation/router.service';
import { UserService } from '../../../core/session/user.service';
import { closeKeyboard } from '../close-keyboard';
import { LoginAdapter } from '../login.adapter';
import { AuthCurrentState } from '../sign-in.records';
import { LOGIN_STATUS_BAR_COLOUR } from '../status-bar-colour';
import { LoginLayout } from './login-layout';

@Component({
  selector: 'login-page',
  imports: [LoginLayout],
  template: `
    <login-layout
      [isLoading]="sendingOtp()"
      [canSkip]="isIos"
      [lastNumber]="mobileNumber()"
      (handleRequestOtp)="requestOtp($event)"
      (handleNumberChange)="isAwaitingCode = false"
      (handleSkip)="skipLogin()"
    />
  `,
})
export class LoginPage implements ViewWillEnter {
  private readonly document = inject(DOCUMENT);
  private readonly adapter = inject(LoginAdapter);
  private readonly platformService = inject(PlatformService);
  private readonly routerService = inject(RouterService);
  private readonly userService = inject(UserService);

  protected readonly isIos = this.platformService.isIOS();
  protected readonly sendingOtp = toSignal(this.adapter.sendingOtp$, { requireSync: true });
  protected readonly mobileNumber = toSignal(this.adapter.mobileNumber$, { requireSync: true });
  private readonly authState = toSignal(this.adapter.authState$, { requireSync: true });
  /** Tells this page's request from one that the code page made above it. */
  protected isAwaitingCode = false;

  constructor() {
    inject(StartUp).postLoadinitialize();
    // The flag is a plain field, so setting it does not run the effect: a success left from an
    // earlier request is not taken for the answer to a new one.
    effect(() => this.followAuthState(this.authState()));
  }

  /**
   * Ionic calls this on each entry, also on the way back to a page that it kept alive, where the
   * constructor does not run again.
   */
  ionViewWillEnter(): void {
    void this.platformService.setStatusBarCustom(LOGIN_STATUS_BAR_COLOUR);
  }

  protected requestOtp(mobileNumber: number): void {
    this.isAwaitingCode = true;
    // The flag is set before this check on purpose. Who deletes the last digit and types it again
    // while the code is being sent gets no second request, but the answer to the first one opens
    // the code page again.
    if (this.sendingOtp() && mobileNumber === this.mobileNumber()) return;
    this.adapter.requestOtp(mobileNumber);
  }

  protected skipLogin(): void {
    // Set first, so that it already holds when the navigation starts.
    this.userService.setSkipAuthGuardCheck(true);
    void this.routerService.goToHomePage();
  }

  /**
   * Acts once per request: the first state other than sending takes the flag down. After a failure
   * the page just stays, ready for another try.
   */
  private followAuthState(state: AuthCurrentState): void {
    if (!this.isAwaitingCode || state === AuthCurrentState.SENDING_OTP) return;
    this.isAwaitingCode = false;
    if (state === AuthCurrentState.SENDING_OTP_SUCCESS) {
      if (this.isIos) closeKeyboard(this.document);
      void this.routerService.goToOtpVerificationPage();
    }
  }
}

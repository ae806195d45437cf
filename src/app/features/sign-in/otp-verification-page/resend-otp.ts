/*
 * Counts down from 15 seconds and then shows a button in place of the remaining time. A click
 * restarts the countdown and tells the parent, which does the actual request; whether that
 * succeeds has no influence on the countdown. The button cancels the default of `mousedown`, so
 * that a tap doesn't take the focus from the code field and close the keyboard.
 */
import { Component, DestroyRef, inject, input, output, signal } from '@angular/core';
import { SaClick } from '../../../core/analytics/sa-click';
import { LOGIN_ANALYTICS } from '../login-analytics';

const RETRY_AFTER_SEC = 15;

/** Offers another code when the first has had its time to arrive. */
@Component({
  selector: 'resend-otp',
  imports: [SaClick],
  template: `
    Didn’t receive it?&nbsp;
    @if (secBeforeRetry(); as seconds) {
      <span role="timer">Retry in {{ seconds }} sec</span>
    } @else {
      <button
        type="button"
        class="b2Bold"
        saClick
        [disabled]="disabled()"
        [saObjectName]="analytics.OBJECT_NAME"
        [saEventName]="analytics.EVENT_NAME"
        (mousedown)="$event.preventDefault()"
        (click)="resendOtp()"
      >
        Resend OTP
      </button>
    }
  `,
  styles: `
    :host {
      display: flex;
      align-items: center;
      justify-content: center;
      min-height: var(--vexa-touch-target);
      color: var(--vexa-color-text-secondary);
    }
    button {
      min-height: var(--vexa-touch-target);
      padding: 0 var(--vexa-space-tiny);
      border: 0;
      background: none;
      color: var(--vexa-color-positive);
    }
    button:disabled {
      color: var(--vexa-color-text-disabled);
    }
  `,
})
export class ResendOtp {
  /** While a code is checked nobody needs another. */
  readonly disabled = input(false);
  readonly handleResendOtp = output<void>();

  protected readonly analytics = LOGIN_ANALYTICS.CLICK.RESEND_OTP;
  /**
   * Zero is falsy, so it switches the template from the countdown to the button.
   */
  protected readonly secBeforeRetry = signal(0);
  private retryTimer?: ReturnType<typeof setInterval>;

  constructor() {
    this.startRetryTimer();
    // Without this the interval would go on ticking after the component is gone.
    inject(DestroyRef).onDestroy(() => clearInterval(this.retryTimer));
  }

  protected resendOtp(): void {
    this.startRetryTimer();
    this.handleResendOtp.emit();
  }

  private startRetryTimer(): void {
    // Keeps a single interval alive: two would count down at double speed. On the first call there
    // is nothing to clear, which `clearInterval` accepts.
    clearInterval(this.retryTimer);
    this.secBeforeRetry.set(RETRY_AFTER_SEC);
    this.retryTimer = setInterval(() => {
      this.secBeforeRetry.update((seconds) => seconds - 1);
      // Must stop exactly at zero: the next tick would give -1, which is truthy and would bring
      // the countdown back in place of the button.
      if (this.secBeforeRetry() === 0) clearInterval(this.retryTimer);
    }, 1000);
  }
}

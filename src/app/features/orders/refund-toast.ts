/*
 * Shows a toast about the refund and tracks both its appearance and a tap on its action. The tap
 * is tracked first and then opens the transactions page.
 */
import { Injectable, inject } from '@angular/core';
import { RudderService } from '../../core/analytics/rudder.service';
import { RouterService } from '../../core/navigation/router.service';
import { ToastService } from '../../core/ui/toast.service';

const ACTION_TEXT = 'Take me there!';
/**
 * Shared by both events, so that impression and click can be matched. The button text is part of
 * it: rewording the button also changes the tracked value.
 */
const TRAITS = { object_name: 'wallet_refund', object_value: ACTION_TEXT };

/** Says where the money of a cancelled item went, and leads there. */
@Injectable({ providedIn: 'root' })
export class RefundToast {
  private readonly rudderService = inject(RudderService);
  private readonly toastService = inject(ToastService);
  private readonly routerService = inject(RouterService);

  show(): void {
    this.rudderService.trackImpression({
      ...TRAITS,
      event_name: 'wallet_refund_toast_impression',
    });
    void this.toastService.present('Amount refunded to wallet', {
      actionText: ACTION_TEXT,
      cssClass: 'actionableToast',
      actionHandler: () => {
        this.rudderService.trackClick({ ...TRAITS, event_name: 'wallet_refund_toast_click' });
        void this.routerService.goToTransactionsPage();
      },
    });
  }
}

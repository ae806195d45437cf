/*
 * Shows and withdraws a toast that offers a change of address. One flag guards both directions:
 * showing sets it and cancels a pending dismissal, hiding clears it and schedules one, and a tap
 * on the action clears it before navigating. While the flag is down, each attempt to show reads
 * the enabling setting anew.
 */
import { Injectable, inject } from '@angular/core';
import { RudderService } from '../../../core/analytics/rudder.service';
import { SETTINGS_DEFAULTS } from '../../../core/config/settings-defaults';
import { SETTINGS_KEYS } from '../../../core/config/settings-keys';
import { SettingsService } from '../../../core/config/settings.service';
import { RouterService } from '../../../core/navigation/router.service';
import { ToastService } from '../../../core/ui/toast.service';

const HOME_ANALYTICS = {
  CLICK: {
    SERVICABLE_AREA_TOAST_CLICK: {
      object_name: 'text_message',
      event_name: 'servicable_area_toast_click',
    },
  },
  IMPRESSION: {
    SERVICABLE_AREA_TOAST_IMPRESSION: {
      object_name: 'text_message',
      event_name: 'servicable_area_toast_impression',
    },
  },
} as const;

const DISMISS_DELAY_MS = 100;

/** Tells customers outside the served area so, for as long as their cart is empty. */
@Injectable()
export class ServiceAreaToast {
  private readonly settingsService = inject(SettingsService);
  private readonly toastService = inject(ToastService);
  private readonly routerService = inject(RouterService);
  private readonly rudderService = inject(RudderService);
  private isNsaToastVisible = false;
  private dismissal?: ReturnType<typeof setTimeout>;

  displayChangeAddressToast(): void {
    if (this.isNsaToastVisible || !this.isEnabled()) return;
    this.isNsaToastVisible = true;
    // When a hide is followed by a show within 100 ms, the old timer would otherwise dismiss the
    // new toast.
    clearTimeout(this.dismissal);
    // Settings win key by key, so a value that holds only a text keeps the default button label.
    const { text, buttonText } = {
      ...SETTINGS_DEFAULTS.nsaUserHomePageToast,
      ...this.settingsService.getSettingsValue(SETTINGS_KEYS.NSA_USER_HOME_PAGE_TOAST),
    };
    this.rudderService.trackImpression({
      ...HOME_ANALYTICS.IMPRESSION.SERVICABLE_AREA_TOAST_IMPRESSION,
      object_value: text,
    });
    void this.toastService.present(text, {
      autoHide: false,
      cssClass: 'actionableToast',
      actionText: buttonText,
      actionHandler: () => this.changeLocation(buttonText),
    });
  }

  hideChangeAddressToast(): void {
    // Without this guard a repeated call would schedule a second dismissal and lose the handle of
    // the first, which could then no longer be cancelled.
    if (!this.isNsaToastVisible) return;
    this.isNsaToastVisible = false;
    this.dismissal = setTimeout(() => void this.toastService.dismiss(), DISMISS_DELAY_MS);
  }

  private changeLocation(buttonText: string): void {
    // Cleared here without a timer, so a later hide does nothing and a later display can present
    // the toast again.
    this.isNsaToastVisible = false;
    this.rudderService.trackClick({
      ...HOME_ANALYTICS.CLICK.SERVICABLE_AREA_TOAST_CLICK,
      object_value: buttonText,
    });
    void this.routerService.goToAddressMapPage({ queryParams: { from: 'nudge' } });
  }

  private isEnabled(): boolean {
    return this.settingsService.getSettingsValue(SETTINGS_KEYS.ENABLE_INITIAL_LATLNG_COLLECTION);
  }
}

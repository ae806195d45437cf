/*
 * Answers from the settings whether the app's own loader is used, for how long and with which
 * text; nothing is kept here, so each call reads the current value.
 */
import { Injectable, inject } from '@angular/core';
import { SETTINGS_KEYS } from '../../../core/config/settings-keys';
import { SettingsService } from '../../../core/config/settings.service';
import { PlatformService } from '../../../core/native/platform.service';

/** On Android the partner's page can be shown late, with a loader of the app's own until then. */
@Injectable({ providedIn: 'root' })
export class PartnerPageLoader {
  private readonly settingsService = inject(SettingsService);
  private readonly platformService = inject(PlatformService);

  isOn(): boolean {
    const { RAZORPAY_CUSTOM_CHECKOUT_LOADER: key } = SETTINGS_KEYS;
    // Only a real true switches it on; a missing value or the text 'true' leaves it off.
    return this.platformService.isAndroid() && this.settingsService.getSettingsValue(key) === true;
  }

  timeout(): number {
    return this.settingsService.getSettingsValue(
      SETTINGS_KEYS.RAZORPAY_CUSTOM_CHECKOUT_LOADER_TIMEOUT,
    );
  }

  message(): string {
    return this.settingsService.getSettingsValue(
      SETTINGS_KEYS.RAZORPAY_CUSTOM_CHECKOUT_LOADER_MESSAGE,
    );
  }
}

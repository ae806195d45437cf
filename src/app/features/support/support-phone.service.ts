/*
 * Tells the customer by toast which number to ring and places the call. The number is read from
 * the settings at each use, so a changed setting counts at once. The toast's button hands the
 * number it showed to call(), which can also be used by itself.
 */
import { DOCUMENT, Injectable, inject } from '@angular/core';
import { TOAST_TEXTS } from '../../core/constants/toast-texts';
import { SETTINGS_KEYS } from '../../core/config/settings-keys';
import { SettingsService } from '../../core/config/settings.service';
import { PlatformService } from '../../core/native/platform.service';
import { ToastService } from '../../core/ui/toast.service';
import { CallNumber } from './chat-desk';

const READING_MS = 8000;
const PHONES_ONLY = 'The chat opens in our phone app.';
export const NO_CHAT = 'The chat doesn’t open right now.';

/** The way to a person who picks up the phone. */
@Injectable({ providedIn: 'root' })
export class SupportPhoneService {
  private readonly document = inject(DOCUMENT);
  private readonly platformService = inject(PlatformService);
  private readonly settingsService = inject(SettingsService);
  private readonly toastService = inject(ToastService);

  /** For customers whom no chat opens for. */
  tellNumber(reason = this.platformService.isDeviceBuild() ? NO_CHAT : PHONES_ONLY): void {
    const number = this.number();
    const text = number ? `${reason} To talk to us now, call ${number}.` : reason;
    // Without a number the spread of '' adds nothing: the toast gives the reason alone and has no
    // Call button.
    void this.toastService.present(text, {
      duration: READING_MS,
      ...(number && { actionText: 'Call', actionHandler: () => void this.call(number) }),
    });
  }

  async call(asked = this.number()): Promise<void> {
    // Drops what isn't dialled, such as spaces: '080 1' becomes '0801'. A text with no dialable
    // sign ends up empty and gets the error toast.
    const number = asked.replace(/[^\d+*#,;]/g, '');
    if (!number) {
      void this.toastService.present(TOAST_TEXTS.SOME_THING_WENT_WRONG);
      return;
    }
    try {
      // The await must stay inside the try: without it a rejected call would skip the tel: link
      // below.
      await CallNumber.callNumber({ number, bypassAppChooser: false });
    } catch {
      this.document.location.href = `tel:${number}`;
    }
  }

  private number(): string {
    const key = SETTINGS_KEYS.SUPPORT_OPTIONS;
    return this.settingsService.getSettingsValue(key)?.number ?? '';
  }
}

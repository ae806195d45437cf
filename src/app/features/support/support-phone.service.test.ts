/*
 * Checks the reason shown in front of the support number. tellNumber() is called without one, so
 * the service picks it from the faked build kind, and the text handed to the toast is compared
 * word for word.
 */
import { TestBed } from '@angular/core/testing';
import { expect, test, vi } from 'vitest';
import { SettingsService } from '../../core/config/settings.service';
import { PlatformService } from '../../core/native/platform.service';
import { ToastService } from '../../core/ui/toast.service';
import { SupportPhoneService } from './support-phone.service';

// A device build is the phone app itself, so its customers must not be told to open it.
test.each([
  [false, 'The chat opens in our phone app. To talk to us now, call 080 1.'],
  [true, 'The chat doesn’t open right now. To talk to us now, call 080 1.'],
])('in the phone app (%s) it never sends customers there', (isDeviceBuild, text) => {
  const present = vi.fn();
  TestBed.configureTestingModule({
    providers: [
      { provide: PlatformService, useValue: { isDeviceBuild: () => isDeviceBuild } },
      { provide: SettingsService, useValue: { getSettingsValue: () => ({ number: '080 1' }) } },
      { provide: ToastService, useValue: { present } },
    ],
  });
  TestBed.inject(SupportPhoneService).tellNumber();
  // objectContaining leaves the duration and the handler open and pins the button's label.
  expect(present).toHaveBeenCalledWith(text, expect.objectContaining({ actionText: 'Call' }));
});

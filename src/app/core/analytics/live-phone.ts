import { InjectionToken, inject } from '@angular/core';
import { environment } from '../../../environments/environment';
import { PlatformService } from '../native/platform.service';

/** Outside services hear only of customers' phones, never of a browser or a test build. */
export const IS_LIVE_PHONE = new InjectionToken<boolean>('a customer’s phone', {
  providedIn: 'root',
  factory: () => environment.production && inject(PlatformService).isDeviceBuild(),
});

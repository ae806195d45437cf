import { phoneService } from './phone-service';

/** Attribution and deep links. */
export const AppsFlyerService = phoneService(
  async () => (await import('./phone/apps-flyer')).AppsFlyer,
);

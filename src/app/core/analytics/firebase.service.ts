import { phoneService } from './phone-service';

/** Push tokens and the analytics of the phone’s own plugin. */
export const FirebaseService = phoneService(
  async () => (await import('./phone/firebase')).Firebase,
);

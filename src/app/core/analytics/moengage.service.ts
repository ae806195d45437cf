import { phoneService } from './phone-service';

/** Push and in-app messages, and the events that they are aimed by. */
export const MoengageService = phoneService(
  async () => (await import('./phone/moengage')).Moengage,
);

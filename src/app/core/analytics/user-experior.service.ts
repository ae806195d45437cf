import { phoneService } from './phone-service';

/** Session recording. */
export const UserExperiorService = phoneService(
  async () => (await import('./phone/user-experior')).UserExperior,
);

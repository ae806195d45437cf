/*
 * Answers the questions about location from the browser's permission and geolocation APIs. The
 * authorization check reads its answer through the status method, while a request provokes the
 * browser's question by asking for a position.
 */
import type { LocationPermissionPlugin, PermissionStatus } from './location-permission';

const STATUS: Readonly<Record<PermissionState, PermissionStatus>> = {
  granted: 'GRANTED',
  prompt: 'NOT_REQUESTED',
  denied: 'DENIED_ALWAYS',
};

/** The browser shows its own question as soon as a position is asked for. */
export class BrowserPermission implements LocationPermissionPlugin {
  async isLocationEnabled() {
    return { value: 'geolocation' in navigator };
  }

  async isLocationAuthorized() {
    // A failed query gives the status null, which counts as not authorized.
    return { value: (await this.getLocationAuthorizationStatus()).status === STATUS.granted };
  }

  async isLocationAvailable() {
    return { value: null };
  }

  async getLocationAuthorizationStatus() {
    try {
      const { state } = await navigator.permissions.query({ name: 'geolocation' });
      return { status: STATUS[state] };
    } catch {
      return { status: null };
    }
  }

  async requestLocationAuthorization() {
    // Only PERMISSION_DENIED is a refusal; a timeout or an unavailable position resolves to false
    // as well and ends as 'GRANTED'.
    const isRefused = await new Promise<boolean>((resolve) =>
      navigator.geolocation.getCurrentPosition(
        () => resolve(false),
        ({ code, PERMISSION_DENIED }) => resolve(code === PERMISSION_DENIED),
      ),
    );
    return { status: isRefused ? 'DENIED_ONCE' : 'GRANTED' };
  }

  async requestHighAccuracy() {
    return { granted: true };
  }

  /** A page can't open the browser's settings. */
  async switchToSettings() {}
}

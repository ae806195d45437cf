/*
 * Answers the app's questions about location permission by means of the geolocation plugin. Nearly
 * all of them go through `read`, which tells a permission state from "location switched off", and
 * `statusOf` then translates the state into the platform's own word. An undefined state means that
 * the location is off, not that permission was refused.
 */
import type { PermissionState } from '@capacitor/core';
import { Geolocation, type GeolocationPlugin } from '@capacitor/geolocation';
import { AndroidSettings, IOSSettings, NativeSettings } from 'capacitor-native-settings';
import type { LocationPermissionPlugin, PermissionStatus } from './location-permission';

/**
 * An object with just these methods will do for the constructor.
 */
type Asked = Pick<
  GeolocationPlugin,
  'checkPermissions' | 'requestPermissions' | 'getCurrentPosition'
>;

/** Asked for its permissions with the location switched off, the phone fails so. */
const LOCATION_OFF = 'OS-PLUG-GLOC-0007';
/**
 * Failures after which `requestHighAccuracy` reports that the location is still off.
 */
const NOT_SWITCHED_ON = [LOCATION_OFF, 'OS-PLUG-GLOC-0009', 'OS-PLUG-GLOC-0017'];

/**
 * iOS has one word for both prompt states, while Android keeps them apart. The record type demands
 * an entry for every permission state.
 */
const STATUS: Readonly<Record<'android' | 'ios', Record<PermissionState, PermissionStatus>>> = {
  android: {
    granted: 'GRANTED',
    prompt: 'NOT_REQUESTED',
    'prompt-with-rationale': 'DENIED_ONCE',
    denied: 'DENIED_ALWAYS',
  },
  ios: {
    granted: 'authorized_when_in_use',
    prompt: 'not_determined',
    'prompt-with-rationale': 'not_determined',
    denied: 'denied_always',
  },
};

/**
 * Anything may be thrown, even null, so the code is looked up with care.
 */
const codeOf = (error: unknown): unknown => (error as { code?: unknown } | null)?.code;

/** What the phone's settings allow. Nobody can say while its location is off. */
export class PhonePermission implements LocationPermissionPlugin {
  constructor(
    private readonly platform: 'android' | 'ios',
    private readonly geolocation: Asked = Geolocation,
  ) {}

  async isLocationEnabled() {
    // A denied permission still counts as enabled: only the switched-off location reads as
    // undefined.
    return { value: (await this.read()) !== undefined };
  }

  async isLocationAuthorized() {
    return { value: (await this.read()) === 'granted' };
  }

  isLocationAvailable() {
    return this.isLocationAuthorized();
  }

  async getLocationAuthorizationStatus() {
    return { status: this.statusOf(await this.read()) };
  }

  async requestLocationAuthorization() {
    // The same reading as for a check, but with a request that may show the phone's dialog.
    return { status: this.statusOf(await this.read(() => this.geolocation.requestPermissions())) };
  }

  /** Who asks for a position is asked by the phone to switch its location on. */
  async requestHighAccuracy() {
    // Already on, whatever the permission, so no position is asked for.
    if ((await this.read()) !== undefined) return { granted: true };
    try {
      await this.geolocation.getCurrentPosition({ enableHighAccuracy: true });
      return { granted: true };
    } catch (error) {
      // A failure with another code, or none, counts as granted: the position failed for some
      // other reason than the switch.
      return { granted: !NOT_SWITCHED_ON.includes(String(codeOf(error))) };
    }
  }

  async switchToSettings() {
    await NativeSettings.open({
      optionAndroid: AndroidSettings.ApplicationDetails,
      optionIOS: IOSSettings.App,
    });
  }

  private statusOf(state: PermissionState | undefined): PermissionStatus {
    // Null tells the caller that the status is unknown because the location is off.
    return state ? STATUS[this.platform][state] : null;
  }

  /** Nothing while the location is off. */
  private async read(
    ask = () => this.geolocation.checkPermissions(),
  ): Promise<PermissionState | undefined> {
    try {
      const { location, coarseLocation } = await ask();
      // An approximate position is enough: coarse `granted` with fine `denied` reads as granted.
      return coarseLocation === 'granted' ? 'granted' : location;
    } catch (error) {
      if (codeOf(error) === LOCATION_OFF) return undefined;
      // Other failures reach the caller, so they aren't mistaken for a switched-off location.
      throw error;
    }
  }
}

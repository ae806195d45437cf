/*
 * Tells on which platform the app runs, and wraps what it needs of the phone: network type, splash
 * screen, status bar, closing and the store page. Capacitor answers the platform checks, and the
 * other methods branch on them. Each plugin package is imported inside its method after such a
 * check, so a browser doesn't load it.
 */
import { Injectable, inject } from '@angular/core';
import { Capacitor } from '@capacitor/core';
import { Platform } from '@ionic/angular';
import { environment } from '../../../environments/environment';
import { WindowRef } from '../ui/window-ref';
import type { AdvertisingIdInfo } from './advertising-id';

const PLATFORM_NAMES = { IOS: 'ios', ANDROID: 'android' } as const;
const APP_STORE_HOST = 'apps.apple.com';

/** Where the app runs, and what it asks of the phone. A browser has nothing to ask: calls do nothing. */
@Injectable({ providedIn: 'root' })
export class PlatformService {
  private readonly platform = inject(Platform);
  private readonly windowRef = inject(WindowRef);

  isDeviceBuild(): boolean {
    return Capacitor.isNativePlatform();
  }

  isIOS(): boolean {
    return Capacitor.getPlatform() === PLATFORM_NAMES.IOS;
  }

  isAndroid(): boolean {
    return Capacitor.getPlatform() === PLATFORM_NAMES.ANDROID;
  }

  getPlatform(): 'ios' | 'android' | 'pwa' {
    if (this.isIOS()) return PLATFORM_NAMES.IOS;
    return this.isAndroid() ? PLATFORM_NAMES.ANDROID : 'pwa';
  }

  async isPlatformReady(): Promise<void> {
    await this.platform.ready();
  }

  getAppVersion(): string {
    if (this.isIOS()) return environment.ios.version;
    return this.isAndroid() ? environment.android.version : '';
  }

  /**
   * A browser gets the Android number here, whereas getAppVersion gives it an empty text.
   */
  getAppCheckVersion(): number {
    return this.isIOS() ? environment.ios.check_version : environment.android.check_version;
  }

  getAppPackageName(): string {
    if (this.isIOS()) return environment.ios.name;
    return this.isAndroid() ? environment.android.package_name : '';
  }

  getPlatformSpecificAdvertisingId(info: AdvertisingIdInfo): string | undefined {
    return this.isIOS() ? info.idfa : info.aaid;
  }

  async getNetworkType(): Promise<string | undefined> {
    // Undefined means that nobody was asked; a phone without a connection gets the plugin's
    // 'none'.
    if (!this.isDeviceBuild()) return undefined;
    const { Network } = await import('@capacitor/network');
    return (await Network.getStatus()).connectionType;
  }

  async hideSplashScreen(): Promise<void> {
    if (!this.isDeviceBuild()) return;
    // The splash screen stays up until Ionic reports the platform ready.
    await this.isPlatformReady();
    const { SplashScreen } = await import('@capacitor/splash-screen');
    await SplashScreen.hide();
  }

  /** iOS lets no app close itself. */
  async exitApp(): Promise<void> {
    if (this.isAndroid()) {
      const { App } = await import('@capacitor/app');
      await App.exitApp();
    } else if (!this.isDeviceBuild()) {
      // With '_self' the website takes the place of the app in the same tab.
      this.windowRef.nativeWindow.open(environment.links.website, '_self');
    }
  }

  /** The in-app browser refuses store addresses; the web view hands them to the system. */
  redirectToPlayStore(): void {
    const { ios, android } = environment;
    // All three addresses are built and one is picked; the empty one of 'pwa' is falsy, so a
    // browser opens nothing.
    const page = {
      ios: `itms-apps://${APP_STORE_HOST}/in/app/${ios.name}/id${ios.id}?mt=8`,
      android: `market://details?id=${android.package_name}`,
      pwa: '',
    }[this.getPlatform()];
    if (page) this.windowRef.nativeWindow.open(page, '_system');
  }

  async setStatusBarCustom(
    colour: string,
    darkText = false,
    overlaysWebView = false,
  ): Promise<void> {
    if (!this.isDeviceBuild()) return;
    const { StatusBar } = await import('@capacitor/status-bar');
    // The calls run one after another, so a rejection leaves the later ones undone and reaches the
    // caller.
    await StatusBar.setOverlaysWebView({ overlay: overlaysWebView });
    await StatusBar.setBackgroundColor({ color: colour });
    // With `darkText` true this goes through setStatusBarTextDark to Style.Light: dark text on a
    // light background.
    await (darkText ? this.setStatusBarTextDark() : this.setStatusBarTextLight());
  }

  setStatusBarTextDark(): Promise<void> {
    return this.setStatusBarStyle('Light');
  }

  setStatusBarTextLight(): Promise<void> {
    return this.setStatusBarStyle('Dark');
  }

  /** The plugin names the background that the text is for. */
  private async setStatusBarStyle(background: 'Dark' | 'Light'): Promise<void> {
    if (!this.isDeviceBuild()) return;
    const { StatusBar, Style } = await import('@capacitor/status-bar');
    await StatusBar.setStyle({ style: Style[background] });
  }
}

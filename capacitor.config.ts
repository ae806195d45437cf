/*
 * Wraps the build in dist as a native app, whose splash screen stays until code hides it.
 */
import type { CapacitorConfig } from '@capacitor/cli';

export default {
  appId: 'app.vexa.customer',
  appName: 'Quellfair',
  webDir: 'dist',
  plugins: { SplashScreen: { launchAutoHide: false } },
} satisfies CapacitorConfig;

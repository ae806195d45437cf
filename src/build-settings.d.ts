/** Put in by the build: `BUILD_SETTINGS` is the JSON record given to `npm run build`. */
declare const PRODUCTION: boolean;
declare const BUILD_SETTINGS: Record<string, string | undefined>;

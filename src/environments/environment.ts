/**
 * The record of one build. Hosts and keys come from the settings that the build is given;
 * without them the app talks to the server it was loaded from.
 */
const setting = (name: string, fallback = ''): string => BUILD_SETTINGS[name] ?? fallback;
/**
 * Makes an absolute address from a path with a leading slash: only scheme, host and port of the
 * page's origin survive, so the route on which the app was opened has no influence. Fallbacks are
 * worked out even where a setting is present, so `location` must have a usable origin while this
 * module loads.
 */
const ownHost = (path: string): string => new URL(path, globalThis.location.origin).href;

/**
 * One release number as dotted text, as digits and as a number. `android` and `ios` spread all
 * three, while `environment.version` holds 40053 as a literal of its own, so a new release has to
 * change it there too.
 */
const version = { version: '4.0.53', full_version: '40053', check_version: 40053 };

/**
 * Built once, when the module is first imported. A fallback replaces only a missing setting,
 * because `??` lets an empty text through. Settings are texts: `ios.id` goes through `Number`, and
 * `oneLinkDomains` is cut at commas without trimming, so `a,,b` gives `a` and `b`, but `a, b`
 * keeps the space before `b`.
 */
export const environment = {
  api_host: setting('api_host', ownHost('/app/')),
  app_api_host: setting('app_api_host', ownHost('/api/')),
  production: PRODUCTION,
  version: 40053,
  name: 'Brenlow 3.0',
  rudderStack: {
    dataPlaneUrl: setting('rudderStack.dataPlaneUrl'),
    writeKey: setting('rudderStack.writeKey'),
    scriptUrl: setting('rudderStack.scriptUrl'),
    scriptIntegrity: setting('rudderStack.scriptIntegrity'),
  },
  android: { package_name: setting('android.package_name', 'app.vexa.customer'), ...version },
  ios: {
    name: setting('ios.name', 'app.vexa.customer'),
    id: Number(setting('ios.id', '0')),
    ...version,
  },
  razorpay: {
    razorpay_key: setting('razorpay.razorpay_key'),
    standardScriptUrl: setting('razorpay.standardScriptUrl', ownHost('/gateway/standard.js')),
    customScriptUrl: setting('razorpay.customScriptUrl', ownHost('/gateway/custom.js')),
    supportEmail: setting('razorpay.supportEmail'),
  },
  appsFlyer: {
    key: setting('appsFlyer.key'),
    oneLinkDomains: setting('appsFlyer.oneLinkDomains').split(',').filter(Boolean),
    eventsHost: setting('appsFlyer.eventsHost'),
  },
  freshChat: { appId: setting('freshChat.appId'), appKey: setting('freshChat.appKey') },
  mapKey: { android: setting('mapKey.android') },
  recaptcha: {
    script_url: setting('recaptcha.script_url'),
    site_key: setting('recaptcha.site_key'),
    privacyUrl: setting('recaptcha.privacyUrl'),
    termsUrl: setting('recaptcha.termsUrl'),
  },
  userExperior: { appKey: setting('userExperior.appKey') },
  sentry: { dsn: setting('sentry.dsn') },
  moengage: { app_key: setting('moengage.app_key') },
  telemetry: {
    endpoint: setting('telemetry.endpoint', ownHost('/collector')),
    insertKey: setting('telemetry.insertKey', 'local'),
  },
  links: {
    website: setting('links.website', ownHost('/')),
    privacyPolicy: setting('links.privacyPolicy', ownHost('/privacy-policy')),
    cookiePolicy: setting('links.cookiePolicy', ownHost('/cookie-policy')),
  },
  media: {
    imageCdn: setting('media.imageCdn', ownHost('/cdn/image/')),
    videoCdn: setting('media.videoCdn', ownHost('/cdn/video/')),
    rawCdn: setting('media.rawCdn', ownHost('/cdn/raw/')),
    assetBucket: setting('media.assetBucket', ownHost('/cdn/assets/')),
    staticMap: setting('media.staticMap', ownHost('/maps/api/staticmap')),
    mapTiles: setting('media.mapTiles', ownHost('/maps/tiles')),
  },
} as const;

/*
 * Default values for settings of the app as a whole, such as the landing screen, update prompts,
 * loader quotes and notices about service at a location.
 */
import { LOADER_QUOTES } from './loader-quotes';

/**
 * The server sends JSON text but these values are used as they are, so each needs the shape its
 * parsed text would have. `SettingValue` also takes its types from here. The group is spread first
 * into the settings table, so a name repeated in another group takes that group's value.
 */
export const APP_DEFAULTS = {
  landingScreenConfig: {
    image: { src: '' },
    headings: ['Fresh', 'Groceries'],
    subheadings: [
      'Milk, Fruits, Veggies & 3000+ items',
      'Order anytime, get by 7 am',
      'No minimum order value',
    ],
  },
  shouldHideRegistrationOnSignup: true,
  shouldShowRegistrationOnWalletV2: false,
  OPTIONAL_UPDATE_CONFIG: { enabled: true, coolOffDays: 7, showOnAppLaunch: false },
  STANDARD_TIMEOUT: { enabled: true, timer: 180 },
  onboardingConfig: { maxTimesToShow: 3, minSecondsSeen: 10, showOnboardingCrossAfterSeconds: 2 },
  loaderQuotes: LOADER_QUOTES,
  isStorefrontClosed: false,
  isNsaCustomer: false,
  virtualScroll: { variant: { type: '', metaContext: { page: '' } } },
  capacityBreachToastConfig: {
    text: "We're experiencing high demand and can't take any more orders for tomorrow.",
    actionText: 'Know more',
  },
  exitAppConfig: {
    title: 'Your location won’t be saved!',
    subTitle:
      'If you choose to go back now, you’ll have to enter the location again to check if you can receive a delivery from Quellfair.',
    provideLocation: 'Provide location',
    proceedExit: 'Exit anyway',
  },
  nsaUserHomePageToast: {
    text: 'Sorry, our services are unavailable at this location',
    buttonText: 'Change location',
  },
  hasPastOrderDelivered: false,
  enableAppRating: false,
  useAvifFormatImageV2: false,
};

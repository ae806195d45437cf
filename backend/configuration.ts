/*
 * Answers the two configuration requests by merging fixed defaults, facts worked out from the
 * account and the customer's own stored overrides. Overrides are spread last, so they win over
 * defaults of the same name. Settings pass through asTexts on the way out, which turns most values
 * into JSON text.
 */
import { isOutsideServedArea } from './address.ts';
import type { Api } from './api.ts';
import { hasGiftWaiting } from './referral.ts';
import { customerState } from './state.ts';

/** What one customer is sent as remote configuration, on top of what everybody gets. */
interface Config {
  settings: Record<string, unknown>;
  appConfig: Record<string, unknown>;
  experiments: Record<string, { variant: { type: string } }>;
  nudges: unknown[];
  navigationBar: unknown[];
  /**
   * Null is sent on as it is.
   */
  onboardingStoryType: string | null;
}

/**
 * The function builds fresh objects each time it runs, so starting values are not shared between
 * customers.
 */
const configOf = customerState<Config>('config', () => ({
  settings: {},
  appConfig: {},
  experiments: {},
  nudges: [],
  navigationBar: [],
  onboardingStoryType: 'TRANSITION_VIDEO',
}));

/**
 * Expands short rows into full entries: BOTTOM_NAV_HOME also yields the filled icon
 * BOTTOM_NAV_HOME_FILLED, and home becomes the target type.
 */
const navigationBar = [
  ['Home', 'BOTTOM_NAV_HOME', 'home'],
  ['Categories', 'BOTTOM_NAV_CATEGORY', 'category-list'],
  ['Orders', 'BOTTOM_NAV_ORDER', 'orders'],
  ['Profile', 'PROFILE', 'profile'],
].map(([title, icon, type]) => ({ title, icon, filledIcon: `${icon}_FILLED`, target: { type } }));

/**
 * Goes out as one JSON text. A customer setting of the same name replaces it whole, without
 * merging single fields.
 */
const supportOptions = {
  call: 'Call us',
  chat: 'Chat with us',
  isContactUs: true,
  contactUs: 'Contact Us',
  isCall: true,
  isChat: true,
  help: 'Need help with anything?',
  number: '080 4710 0100',
  callIconUrl: '',
};

/** Sent as plain flags; the app parses every other setting as JSON text. */
const plainFlags = new Set(['isNsaCustomer', 'refereeEligibleForGift']);

export function configuration(api: Api): void {
  // A customer's navigation bar replaces the standard one entirely once it has an entry; an empty
  // list means the standard bar.
  api.on('GET config/v1/mandatory', ({ account }) => {
    const config = configOf(account);
    return {
      customer: account.customer,
      appConfig: {
        criticalUpdateEnabled: 'false',
        optionalUpdateEnabled: 'false',
        inAppUpdateEnabled: 'false',
        optionalUpdateCoolOfDays: '7',
        ...config.appConfig,
      },
      appFeatureConfig: {
        isNsaCustomer: isOutsideServedArea(account),
        refereeEligibleForGift: hasGiftWaiting(account),
        ...asTexts({ supportOptions, ...config.settings }),
      },
      appSetupComponents: {
        navigationBar: config.navigationBar.length ? config.navigationBar : navigationBar,
      },
      onboardingStoryType: config.onboardingStoryType,
    };
  });

  // The gift flag is worked out again here, so it reflects the account at the time of this
  // request.
  api.on('GET config/v1/non-mandatory', ({ account }) => {
    const { experiments, nudges } = configOf(account);
    return {
      appConfig: {
        userExperiorEnabled: 'false',
        sentryEnabled: 'false',
        sentryFilters: [],
        segmentFilters: [],
      },
      appFeatureConfig: { refereeEligibleForGift: hasGiftWaiting(account) },
      experiments,
      nudges,
    };
  });
}

/**
 * Texts are encoded too and gain quotes: true becomes the text true, and abc becomes "abc" with
 * its quotes. The names in plainFlags keep their value, so an override of such a flag stays a real
 * boolean.
 */
function asTexts(settings: Record<string, unknown>): Record<string, unknown> {
  return Object.fromEntries(
    Object.entries(settings).map(([name, value]) => [
      name,
      plainFlags.has(name) ? value : JSON.stringify(value),
    ]),
  );
}

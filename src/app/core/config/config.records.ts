import type { ErrorFilter } from '../analytics/analytics.records';
import type { NavigationTarget } from '../navigation/navigation-target';
import type { Customer } from '../session/customer.records';

/** Setting name to text; the named ones are read directly. */
export interface AppConfig {
  userExperiorEnabled?: string;
  sentryEnabled?: string;
  sentryFilters?: ErrorFilter[];
  segmentFilters?: ErrorFilter[];
  criticalUpdateEnabled?: string;
  optionalUpdateEnabled?: string;
  inAppUpdateEnabled?: string;
  optionalUpdateCoolOfDays?: string;
  [name: string]: string | ErrorFilter[] | undefined;
}

/** Setting name to JSON text. */
export type AppFeatureConfig = Record<string, string>;

export interface ExperimentFlag {
  variant: { type: string; metaContext?: unknown };
}

export type Experiments = Record<string, ExperimentFlag>;

export interface NonMandatoryConfig {
  appConfig: AppConfig;
  appFeatureConfig: AppFeatureConfig;
  experiments: Experiments;
  nudges?: unknown[];
}

export interface BottomNavItem {
  icon: string;
  filledIcon: string;
  title: string;
  target: NavigationTarget;
}

/** Component name to its configuration. */
export interface SetupComponents {
  navigationBar?: BottomNavItem[];
}

export type OnboardingStoryType = 'NEW_USER_VIDEO' | 'TRANSITION_VIDEO';

export interface OnboardingMedia {
  items: { url: string }[];
}

export interface MandatoryConfig {
  customer: Customer;
  appConfig?: AppConfig;
  appFeatureConfig?: AppFeatureConfig;
  appSetupComponents?: SetupComponents;
  onboardingStoryType?: OnboardingStoryType;
  /** Present when the server answers without a customer. */
  err?: unknown;
}

/** The server's value or, once an address is saved, the app's own flag. */
export type HeldFeatureConfig = Record<string, string | boolean>;

export interface MiscellaneousState {
  blockAppGlobally: boolean;
  appConfig: AppConfig;
  appFeatureConfig: HeldFeatureConfig;
  onboardingStoryType: OnboardingStoryType | null;
  experiments: Experiments;
  fetchingNonMandatoryConfig: boolean;
  fetchingMandatoryConfig: boolean;
  error: unknown;
}

/** What every analytics event may carry; texts, since the pipeline keeps no other type. */
export interface AnalyticsTraits {
  object_name?: string;
  object_value?: string;
  event_name?: string;
  event_type?: string;
  position?: string;
  modal_name?: string;
  attribute1?: string;
  attribute2?: string;
  attribute3?: string;
  attribute4?: string;
  attribute5?: string;
  [trait: string]: unknown;
}

/** Remote switches of the event pipeline; what is absent is on. */
export interface AnalyticsConfig {
  rudderstack?: {
    event_type?: Partial<Record<string, boolean>>;
    min_version?: number | string;
    max_version?: number | string;
    integration_conf?: Record<string, unknown>;
  };
}

export interface ErrorFilter {
  pattern: string;
  allowedPercentage: number;
  regexMatch: boolean;
}

/** The kinds of "error" events; the receivers know the time-out by its odd spelling. */
export const ErrorType = {
  CLIENT: 'client',
  API: 'api',
  NO_INTERNET: 'no_internet',
  TIMEOUT: 'timout',
  API_GENERIC: 'api_generic',
  DEBUG_LOG: 'debug_log',
} as const;
export type ErrorType = (typeof ErrorType)[keyof typeof ErrorType];

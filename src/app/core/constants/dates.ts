/**
 * Holds the locale, labels and day length used for dates.
 */
export const DATE_LOCALE = 'en-US';

export const ONE_DAY_MS = 86_400_000;

export const DAY_LABELS = { TODAY: 'Today', TOMORROW: 'Tomorrow' } as const;

/**
 * Monday has index 0 here, whereas `Date.getDay()` gives 0 for Sunday.
 */
export const WEEK_DAYS = [
  'Monday',
  'Tuesday',
  'Wednesday',
  'Thursday',
  'Friday',
  'Saturday',
  'Sunday',
] as const;

/**
 * Names the two outcomes of an Android rating as events.
 */
export const APP_RATING_EVENTS = {
  ANDROID_RATING_SUCCESS: 'android_rating_success',
  ANDROID_RATING_FAILURE: 'android_rating_failure',
} as const;

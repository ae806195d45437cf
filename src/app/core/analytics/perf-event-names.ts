/**
 * Names the timings and failure reports. PageTimingService joins two of them with a URL, so
 * renaming one here must go along with the place that starts it.
 */
export const PERF_EVENT_NAMES = {
  ROUTE_TRANSITION_TIME: 'route_transition_time',
  APP_LAUNCH_TIME: 'app_launch_time',
  PAGE_LOAD_TIME: 'page_load_time',
  MEDIA_LOAD_TIME: 'media_load_time',
  API_ERRORS: 'quellfair_api_errors',
  PLUGIN_INITIALIZATION_ERRORS: 'quellfair_plugin_initialization_errors',
  PLUGIN_USAGE_ERRORS: 'quellfair_plugin_usage_errors',
  SPLASH_OVERHEAD_TIME: 'splash_overhead_time',
  IMAGE_LOAD_ERRORS: 'quellfair_image_load_errors',
  FCM_TOKEN_NOT_FOUND: 'fcm_token_not_found',
} as const;

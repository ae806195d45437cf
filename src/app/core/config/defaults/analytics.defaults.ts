/**
 * Default analytics settings: how impressions are throttled, and which event types go to which
 * destination. Until the server says otherwise, Segment's event types are all off and
 * RudderStack's all on. In `integration_conf`, `All: false` turns off the integrations that aren't
 * named, so a new one needs its own `true`.
 */
export const ANALYTICS_DEFAULTS = {
  excludeEventsDict: {},
  rudderStackSettingKeys: {
    impressionThrottleConfig: {
      sessionThottling: false,
      keyGenerationMethod: 'stringify',
      excludedEventKeys: [],
    },
    excludeEventsDict: {},
  },
  analyticsConfig: {
    segment: {
      event_type: {
        click: false,
        impression: false,
        screenview: false,
        modalview: false,
        modalclose: false,
        swipe: false,
        api_call: false,
        error: false,
      },
    },
    rudderstack: {
      integration_conf: {
        All: false,
        MoEngage: true,
        Snowflake: true,
        Amplitude: false,
        Redshift: true,
      },
      event_type: {
        click: true,
        impression: true,
        screenview: true,
        modalview: true,
        modalclose: true,
        swipe: true,
        api_call: true,
        error: true,
      },
    },
  },
  algoliaEventsBatchSize: 3,
};

import { addBreadcrumb, captureException, getClient, init, withScope } from '@sentry/browser';
import type { CrashReporter } from './crash-reporter';

/** They would report what the app's own error handler reports. */
const DOUBLES = ['GlobalHandlers', 'BrowserApiErrors'];

export const sentryReporter: CrashReporter = {
  init: (options) => {
    // It outlives the application, which a logout starts anew.
    if (getClient()) return;
    init({
      ...options,
      integrations: (defaults) => defaults.filter(({ name }) => !DOUBLES.includes(name)),
    });
  },
  capture: (error, { user, extras, tags }) =>
    withScope((scope) => {
      if (user) scope.setUser(user);
      scope.setExtras(extras);
      scope.setTags(tags);
      captureException(error);
    }),
  addTrailEntry: (data) => addBreadcrumb({ category: 'screen_view', data }),
};

import * as Sentry from '@sentry/react-native';
import type { CrashReporter } from './types';

export const crashReporter: CrashReporter = {
  start(address) {
    Sentry.init({
      dsn: address,
      enableAutoSessionTracking: true,
      tracesSampleRate: 1,
      // Addresses tell what a patient looks for and where, and a refused request holds what was sent:
      // no trail of requests, no spans of them, no rejected promises.
      maxBreadcrumbs: 0,
      integrations: [
        Sentry.reactNativeTracingIntegration({ traceFetch: false, traceXHR: false }),
        Sentry.reactNativeErrorHandlersIntegration({
          onunhandledrejection: false,
          patchGlobalPromise: false,
        }),
      ],
      beforeSend(event) {
        // The content of whatever was thrown in place of an error.
        delete event.extra?.__serialized__;
        return event;
      },
    });
  },
  setScope({ user, extras, tags }) {
    Sentry.setUser(user);
    Sentry.setExtras(extras);
    Sentry.setTags(tags);
  },
  setExtra: Sentry.setExtra,
  report(message, tags) {
    Sentry.captureMessage(message, { tags });
  },
  reportError(error) {
    Sentry.captureException(error);
  },
  onScriptError(handler) {
    // Developers see the error itself.
    if (!__DEV__) ErrorUtils.setGlobalHandler((error, isFatal) => handler(error, isFatal === true));
  },
  async hasCrashedNatively() {
    return (await Sentry.crashedLastRun()) === true;
  },
};

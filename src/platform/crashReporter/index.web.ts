import type { CrashReporter } from './types';

/** Off in the browser: the reporter would weigh more than the page's own scripts, and a script error ends no page. */
export const crashReporter: CrashReporter = {
  start() {},
  setScope() {},
  setExtra() {},
  report() {},
  reportError() {},
  onScriptError() {},
  hasCrashedNatively: async () => false,
};

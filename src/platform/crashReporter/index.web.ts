import type { CrashReporter } from './types';

type ErrorHandler = Parameters<CrashReporter['onScriptError']>[0];

let handleError: ErrorHandler | undefined;

/** An error while a screen is drawn takes the whole page away; any other leaves it as it was. */
const isPageGone = () => document.getElementById('root')?.childElementCount === 0;

/** Sends nothing from the browser: the reporter would weigh more than the page's own scripts. */
export const crashReporter: CrashReporter = {
  start() {},
  setScope() {},
  setExtra() {},
  report() {},
  reportError() {},
  onScriptError(handler) {
    if (!handleError) {
      window.addEventListener('error', ({ error }) =>
        // The page is cleared in the course of the same step.
        setTimeout(() => handleError?.(error, isPageGone())),
      );
    }
    handleError = handler;
  },
  hasCrashedNatively: async () => false,
};

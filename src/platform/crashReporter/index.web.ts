import { toHex } from '@core/crypto/bytes';
import type { AnyRecord } from '@core/types';
import type { CrashReporter } from './types';

type ErrorHandler = Parameters<CrashReporter['onScriptError']>[0];

let handleError: ErrorHandler | undefined;

/** An error while a screen is drawn takes the whole page away; any other leaves it as it was. */
const isPageGone = () => document.getElementById('root')?.childElementCount === 0;

/** "https://KEY@host/PROJECT" names the service as its own library takes it; that would outweigh the page's scripts. */
function receiverOf(address: string): string {
  const { protocol, username, host, pathname } = new URL(address);
  const [, folder = '', project = ''] = /^(.*)\/(.+)$/.exec(pathname) ?? [];
  return `${protocol}//${host}${folder}/api/${project}/envelope/?sentry_key=${username}&sentry_version=7`;
}

let receiver: string | undefined;
const scope: { user?: object; extra: AnyRecord; tags: AnyRecord } = { extra: {}, tags: {} };

const texts = (tags: AnyRecord) =>
  Object.fromEntries(Object.entries(tags).map(([name, value]) => [name, String(value)]));

function send({ tags, ...event }: AnyRecord): void {
  if (!receiver) return;
  const id = { event_id: toHex(crypto.getRandomValues(new Uint8Array(16))) };
  const report = {
    ...id,
    timestamp: Date.now() / 1000,
    platform: 'javascript',
    // The service would note the sender's internet address.
    sdk: { name: 'kelvo.browser', version: '1', settings: { infer_ip: 'never' } },
    ...scope,
    tags: texts({ ...scope.tags, ...tags }),
    ...event,
  };
  const body = [id, { type: 'event' }, report].map((line) => JSON.stringify(line)).join('\n');
  // With `keepalive` the report also arrives when the page is left or loaded anew.
  void fetch(receiver, { method: 'POST', body, keepalive: true }).catch(() => {});
}

/** Browsers end some messages with the value that the error is about, which may be a patient's data. */
const withoutValue = (message: string) => message.replace(/(?:"| in | on string | expression: ).*/s, ' …');

/** "at name (address:1:2)" or "name@address:1:2", the newest call first. */
const callOf = /^(?:\s*at )?(?:(.*?)\s?[(@])?(\w+:\/\/.+):(\d+):(\d+)\)?$/;

const framesOf = (stack = '') =>
  stack
    .split('\n')
    .flatMap((line) => {
      const [, name, filename, row, column] = callOf.exec(line) ?? [];
      return filename
        ? [{ function: name || '?', filename, lineno: Number(row), colno: Number(column) }]
        : [];
    })
    .toReversed();

export const crashReporter: CrashReporter = {
  start(address) {
    receiver = receiverOf(address);
  },
  setScope({ user, extras, tags }) {
    Object.assign(scope, { user, extra: { ...scope.extra, ...extras }, tags });
  },
  setExtra(name, value) {
    scope.extra[name] = value;
  },
  report: (message, tags) => send({ message: withoutValue(message), tags }),
  reportError(error) {
    // Whatever else was thrown may be a patient's data.
    const { name, message, stack } = error instanceof Error ? error : new Error('Not an error');
    const value = withoutValue(message);
    send({ exception: { values: [{ type: name, value, stacktrace: { frames: framesOf(stack) } }] } });
  },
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

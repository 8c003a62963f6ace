import { expect, it, vi } from 'vitest';
import { crashReporter } from './index.web.js';

it("sends an error's place and the account's number, and nothing that was thrown as data", () => {
  const fetch = vi.spyOn(globalThis, 'fetch').mockResolvedValue(new Response());
  crashReporter.reportError(new Error('before the start'));
  expect(fetch).not.toHaveBeenCalled();

  crashReporter.start('https://key@reports.example/sub/42');
  crashReporter.setScope({ user: { id: '7', username: '7-web' }, extras: {}, tags: { app: 'pat' } });
  const error = Object.assign(new TypeError('Broken'), {
    stack:
      'TypeError: Broken\n    at draw (https://kelvo.example/app.js:12:34)\n    at https://kelvo.example/app.js:1:2',
  });
  crashReporter.reportError(error);
  crashReporter.reportError({ diagnosis: 'secret' });
  for (const fail of [() => JSON.parse('secret'), () => 'items' in ('secret' as never)]) {
    try {
      fail();
    } catch (thrown) {
      crashReporter.reportError(thrown);
    }
  }
  crashReporter.report('Fatal', { crash: true });

  const [address, { body }] = fetch.mock.calls[0] as [string, { body: string }];
  expect(address).toBe('https://reports.example/sub/api/42/envelope/?sentry_key=key&sentry_version=7');
  const lines = body.split('\n').map((line) => JSON.parse(line));
  expect(lines).toHaveLength(3);
  expect(lines[2]).toMatchObject({ event_id: lines[0].event_id, user: { id: '7' }, tags: { app: 'pat' } });
  const [exception] = lines[2].exception.values;
  expect(exception).toMatchObject({ type: 'TypeError', value: 'Broken' });
  expect(exception.stacktrace.frames).toEqual([
    { function: '?', filename: 'https://kelvo.example/app.js', lineno: 1, colno: 2 },
    { function: 'draw', filename: 'https://kelvo.example/app.js', lineno: 12, colno: 34 },
  ]);
  const later = fetch.mock.calls.slice(1).map(([, options]) => String(options?.body));
  expect(later.join('\n')).not.toContain('secret');
  expect(later.at(-1)).toContain('"crash":"true"');
});

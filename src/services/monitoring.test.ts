import { beforeEach, expect, it, vi } from 'vitest';
import { systemAlert } from '@/platform/alert';
import { crashReporter } from '@/platform/crashReporter';
import { updates } from '@/platform/updates';
import { configureMonitoring, errorsHandleCrash, getDeviceInfoTracingHeaders } from './monitoring';

vi.mock('@/platform/alert', () => ({ systemAlert: vi.fn() }));

beforeEach(() => void vi.restoreAllMocks());

it('names nobody in crash reports once the account is gone', () => {
  const setScope = vi.spyOn(crashReporter, 'setScope');
  const device = getDeviceInfoTracingHeaders()['Kelvo-Device-Id'];
  configureMonitoring({ id: 12, isLoggedIn: () => true });
  configureMonitoring(null);
  expect(setScope.mock.calls.map(([{ user, extras }]) => [user, extras])).toEqual([
    [{ id: '12', username: `12-web-${device}` }, { isLoggedIn: true }],
    [{ id: undefined, username: `Anonymous-web-${device}` }, { isLoggedIn: false }],
  ]);
});

it('reports a fatal script error and restarts only when the user has read of it', () => {
  const report = vi.spyOn(crashReporter, 'report');
  const restart = vi.spyOn(updates, 'restart').mockReturnValue(undefined);
  let handle: (thrown: unknown, isFatal: boolean) => void = () => {};
  vi.spyOn(crashReporter, 'onScriptError').mockImplementation((handler) => {
    handle = handler;
  });
  errorsHandleCrash();

  handle(new Error('harmless'), false);
  expect(report).not.toHaveBeenCalled();

  handle(new Error('x is undefined'), true);
  handle({ code: 'REFUSED', data: { lastName: 'Durand' } }, true);
  expect(report.mock.calls).toEqual([
    ['x is undefined', { crash: true }],
    ['{"code":"REFUSED"}', { crash: true }],
  ]);

  expect(restart).not.toHaveBeenCalled();
  vi.mocked(systemAlert).mock.calls[0]?.[3]();
  expect(restart).toHaveBeenCalledOnce();
});

import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import type { AnyAction } from '@core/types';
import { websocketActions } from '@core/websocket/websocketActions';
import { systemPermissions } from '@/platform/permissions';
import { secureStorage } from '@/platform/storage';
import * as fileCache from '@/services/fileCache';
import { NavigationRef } from '@/services/handles';
import { queryCache } from '@/services/queryCache';
import { patActions, sharedActions } from '@/store/resourceActions';
import { hideOverlay } from '@/store/slices/overlay';
import { finishEndedSession } from './endSession';
import { isAccountGone, setCurrentUser, userGetConnected, userLogout } from './session';
import { account, refusal, startStore } from '@/testing/testStore';

const REFRESH = 'GET_LIST pat/users/me';
const LOGOUT = 'CREATE auth/logout';
const FORGET_DEVICE = 'DELETE pat/device-tokens/device';

let emptyFileCache: ReturnType<typeof vi.spyOn>;
const clearQueries = vi.fn();
const resetRoot = vi.fn();
beforeEach(() => {
  resetRoot.mockReset();
  NavigationRef.current = { isReady: () => true, resetRoot } as unknown as typeof NavigationRef.current;
  clearQueries.mockReset();
  queryCache.current = { clear: clearQueries, invalidateQueries: vi.fn() };
  vi.useFakeTimers();
  emptyFileCache = vi.spyOn(fileCache, 'emptyFileCache').mockResolvedValue();
});
afterEach(() => {
  vi.restoreAllMocks();
  vi.useRealTimers();
});

const settle = () => vi.advanceTimersByTimeAsync(100);
const registerDevice = patActions.notificationActions.setItem({ deviceToken: 'device' });

describe('a refresh', () => {
  it('lays the answer over the account but keeps its token', async () => {
    const { getState } = startStore(() => ({ id: 'account', token: 'other', username: 'anne@example.fr' }));
    setCurrentUser(account);
    userGetConnected();
    await settle();
    const user = getState().users.item;
    expect(user).toMatchObject({ token: 'token', username: 'anne@example.fr' });
    expect(user?.isLoggedIn()).toBe(true);
  });

  it('asks nothing while nobody is signed in', async () => {
    const { requests } = startStore();
    userGetConnected();
    await settle();
    expect(requests).toEqual([]);
  });

  it.each([
    ['a logout', null],
    ['a login to another account', { ...account, id: 'other', token: 'next' }],
  ])('that answers after %s changes nothing', async (_, next) => {
    for (const answer of [{ id: 'account' }, refusal(403)]) {
      const { dispatch, getState, types } = startStore(async () => {
        await new Promise((resolve) => setTimeout(resolve, 50));
        if (answer instanceof Error) throw answer;
        return answer;
      });
      setCurrentUser(account);
      userGetConnected();
      if (next) setCurrentUser(next);
      else dispatch(sharedActions.usersActions.setItem(null));
      await settle();
      expect(getState().users.item?.id).toBe(next?.id);
      expect(types()).not.toContain('LOGOUT_APP');
    }
  });

  it('never puts an older answer over a newer one', async () => {
    const answers = [
      { after: 60, username: 'old' },
      { after: 10, username: 'new' },
    ];
    const { getState } = startStore(async () => {
      const { after, username } = answers.shift()!;
      await new Promise((resolve) => setTimeout(resolve, after));
      return { id: 'account', username };
    });
    setCurrentUser(account);
    userGetConnected();
    userGetConnected();
    await settle();
    expect(getState().users.item?.username).toBe('new');
  });

  it.each([
    [refusal(403), true],
    [refusal(400, 'EXPIRED_JWT'), true],
    [refusal(401), false],
    [refusal(500), false],
  ])('that fails with %o ends the session: %s', async (failure, isOver) => {
    const { getState, requests } = startStore(() => {
      throw failure;
    });
    setCurrentUser(account);
    userGetConnected();
    await settle();
    expect(getState().users.item === null).toBe(isOver);
    expect(emptyFileCache).toHaveBeenCalledTimes(isOver ? 1 : 0);
    expect(clearQueries).toHaveBeenCalledTimes(isOver ? 1 : 0);
    expect(Boolean(getState().overlay.sessionExpiry)).toBe(isOver);
    expect(requests).toEqual([REFRESH]);
  });
});

it.each([
  ['refused', refusal(401), true],
  ['refused for an old login', refusal(401, 'EXPIRED_JWT'), false],
  ['lost', refusal(0), false],
  ['answered', { id: 'account' }, false],
])('takes an account whose read is %s for gone: %3$s', async (_, answer, isGone) => {
  startStore(() => {
    if (answer instanceof Error) throw answer;
    return answer;
  });
  setCurrentUser(account);
  const look = isAccountGone();
  await vi.advanceTimersByTimeAsync(20_000);
  expect(await look).toBe(isGone);
});

describe('a logout', () => {
  it.each([
    ['accepted', {}],
    ['refused', refusal(401)],
  ])('leaves nothing of the account when it is %s', async (_, answer) => {
    const { dispatch, getState, requests } = startStore(async (request) => {
      // Slow enough for a refused login to start another logout meanwhile.
      if (request === LOGOUT) await new Promise((resolve) => setTimeout(resolve, 50));
      if (answer instanceof Error) throw answer;
      return answer;
    });
    setCurrentUser(account);
    await secureStorage.setItem('refreshPat', 'R');
    dispatch(registerDevice);
    dispatch(websocketActions.join('documents_account'));
    const dropAddress = vi.spyOn(systemPermissions, 'dropDeviceToken');
    const onDone = vi.fn(() => expect(getState().users.item).toBeNull());
    userLogout(onDone);
    await settle();
    expect(requests).toEqual([FORGET_DEVICE, LOGOUT]);
    expect(getState().websocket.rooms).toEqual([]);
    expect(getState().notification.item).toBeNull();
    expect(emptyFileCache).toHaveBeenCalledOnce();
    expect(dropAddress).toHaveBeenCalledOnce();
    // What other tabs still show is the patient's too.
    expect(resetRoot).toHaveBeenCalledOnce();
    expect(await secureStorage.getItem('refreshPat')).toBeNull();
    expect(onDone).toHaveBeenCalledOnce();
  });

  it('that the closing of the app cut short is finished by the next start', async () => {
    startStore();
    await secureStorage.setItem('tokenPat', 'T');
    setCurrentUser(account);
    await finishEndedSession();
    expect(emptyFileCache).not.toHaveBeenCalled();

    startStore();
    await finishEndedSession();
    await finishEndedSession();
    expect(emptyFileCache).toHaveBeenCalledOnce();
  });

  it('without an account only goes on', () => {
    const { requests } = startStore();
    const onDone = vi.fn();
    userLogout(onDone);
    expect(onDone).toHaveBeenCalledOnce();
    expect(requests).toEqual([]);
  });

  it('follows when the server no longer knows the login', async () => {
    const { dispatch, getState, requests } = startStore((request) => {
      if (request !== LOGOUT) throw refusal(401);
    });
    setCurrentUser(account);
    dispatch(sharedActions.usersActions.getOne('account'));
    await settle();
    expect(getState().users.item?.id).toBe('account');

    dispatch(patActions.appointmentsActions.getList());
    await vi.advanceTimersByTimeAsync(19);
    expect(requests).not.toContain(LOGOUT);
    await settle();
    expect(requests.at(-1)).toBe(LOGOUT);
    expect(getState().users.item).toBeNull();
    expect(getState().overlay.sessionExpiry).toBeTruthy();
  });

  it('does not follow what was refused before the login', async () => {
    const { dispatch, getState } = startStore(() => {
      throw refusal(401);
    });
    dispatch(patActions.appointmentsActions.getList());
    await vi.advanceTimersByTimeAsync(10);
    setCurrentUser(account);
    await settle();
    expect(getState().users.item?.id).toBe('account');
  });

  it('follows an expired login also where a 401 can mean a wrong password, and is told once', async () => {
    const { dispatch, getState, requests } = startStore(async (request) => {
      if (request === LOGOUT) await new Promise((resolve) => setTimeout(resolve, 1000));
      throw refusal(401, 'EXPIRED_JWT');
    });
    const expire = async (action: AnyAction, expected: string[]) => {
      setCurrentUser(account);
      dispatch(action);
      await settle();
      userGetConnected();
      await settle();
      expect(getState().users.item).toBeNull();
      expect(getState().overlay.sessionExpiry).toBeTruthy();
      expect(requests.splice(0)).toEqual(expected);
      dispatch(hideOverlay('sessionExpiry'));
      await vi.advanceTimersByTimeAsync(5000);
      expect(getState().overlay.sessionExpiry).toBe(false);
    };
    await expire(patActions.authPasswordChangesActions.create({}), ['CREATE auth/password-changes', REFRESH]);
    await expire(patActions.appointmentsActions.getList(), ['GET_LIST pat/appointments', LOGOUT, REFRESH]);
  });

  it('finds the device that an earlier start of the app registered', async () => {
    vi.spyOn(systemPermissions, 'getDeviceToken').mockResolvedValue('device');
    const { requests } = startStore();
    setCurrentUser(account);
    userLogout();
    await settle();
    expect(requests).toEqual([FORGET_DEVICE, LOGOUT]);
  });

  it('waits for nobody longer than a few seconds, and leaves the next patient alone', async () => {
    const { dispatch, getState, requests } = startStore(async () => {
      await new Promise((resolve) => setTimeout(resolve, 30_000));
      throw new Error('No answer');
    });
    setCurrentUser(account);
    dispatch(registerDevice);
    const onDone = vi.fn();
    userLogout(onDone);
    // The answer to a new password brings a new login.
    setCurrentUser({ ...getState().users.item, token: 'changed' });
    await vi.advanceTimersByTimeAsync(5000);
    expect(onDone).toHaveBeenCalledOnce();
    expect(getState().users.item).toBeNull();

    setCurrentUser({ ...account, id: 'other', token: 'next' });
    await vi.advanceTimersByTimeAsync(60_000);
    expect(getState().users.item?.id).toBe('other');
    expect(requests).toEqual([FORGET_DEVICE]);
  });
});

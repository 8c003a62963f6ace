import { afterEach, describe, expect, it, vi } from 'vitest';
import { anonymizeObject } from './anonymize';
import { fetchRetry } from './fetchRetry';
import { getKey } from './getKey';
import { parseJwt } from './jwt';
import { mask } from './masks';
import { get, uniqBy } from './records';
import { transformerByTimezone } from './timeZones';

afterEach(() => {
  vi.useRealTimers();
});

it.each([
  [{ a: null }, 'a.b', null],
  [{ a: {} }, 'a.b.c', 5],
  [{ a: 1 }, '', 5],
  [{ a: [{ id: 7 }] }, 'a[0].id', 7],
  [{ a: [{ id: 7 }] }, ['a', 0, 'id'], 7],
  [undefined, 'a', 5],
])('reads %j at "%s"', (object, path, expected) => {
  expect(get(object, path, 5)).toBe(expected);
});

it('keeps the first record of each id', () => {
  const records = [{ id: 1 }, { id: '1' }, {}, { name: 'also without' }, { id: 2 }];
  expect(uniqBy(records, 'id')).toEqual([{ id: 1 }, {}, { id: 2 }]);
});

it.each([
  [{ name: 'Zoé ✓ ÿÿ>?', exp: 12 }, true],
  ['no token', false],
  [undefined, false],
])('reads the claims %j', (claims, isToken) => {
  const token = isToken ? `h.${Buffer.from(JSON.stringify(claims)).toString('base64url')}.s` : claims;
  expect(parseJwt(token)).toEqual(isToken ? claims : null);
});

it.each([
  ['cardNumber', '4242-4242 4242 4242 9999', '4242 4242 4242 4242', true],
  ['cvc', '12a34', '123', true],
  ['Email', 'jean dupont', 'jeandupont', true],
  ['email', 'jeandupont', 'jeandupont', false],
  ['securitySocial', '185122A12345678', '1 85 12 2A 123 456 78', true],
  ['birthDate', '31/12/1990', '31/12/1990', false],
  ['date', '31129990', '31/12', true],
  ['dateExpiry', '1230', '12/30', true],
  ['phone', '06 12 34 56 78', '06 12 34 56 78', false],
  ['phone', '', '', false],
  [undefined, 12, 12, false],
])('masks the %s %s', (kind, value, masked, error) => {
  expect(mask(kind, value)).toEqual({ value: masked, error });
});

it('masks personal fields, also in texts that hold a record', () => {
  const note = JSON.stringify({ phoneNumber: '06', text: '{not json' });
  expect(anonymizeObject({ id: 1, people: [{ email: 'a@b.fr' }], note })).toEqual({
    id: 1,
    people: [{ email: '****' }],
    note: { phoneNumber: '****', text: '{not json' },
  });
});

it.each([
  [{ type: 'GET_ONE', resource: 'users', payload: { id: 42 } }, 'users_42'],
  [{ type: 'GET_LIST', resource: 'users', payload: { page: 1, ids: [1, 2] } }, 'users_ids=1&ids=2&page=1'],
  [{ type: 'GET_ONE/users', resource: 'users', payload: { id: 42 } }, null],
])('gives %j its key', (action, key) => {
  expect(getKey(action)).toBe(key);
});

it('turns instants into the wall-clock time of the centre, and back', async () => {
  const { in: read, out: write } = await transformerByTimezone();
  const reunion = { centers: { item: { timeZone: 'Indian/Reunion' } } };
  const instant = { id: '2024', slots: [{ from: '2024-07-01T08:00:00.000Z', to: null }] };
  const wallClock = { id: '2024', slots: [{ from: '2024-07-01T12:00:00', to: null }] };
  expect(read(instant, reunion)).toEqual(wallClock);
  expect(write(wallClock, reunion)).toEqual(instant);
  expect(read(instant, {})).toBe(instant);
});

describe('asking again', () => {
  it.each([
    ['until it is answered', [false, true], 2, { ok: true }],
    ['as often as allowed', [false, false, false, true], 3, { ok: false }],
    ['not after a lost connection', [false, null, true], 2, undefined],
  ])('%s', async (_, answers, requests, expected) => {
    vi.useFakeTimers();
    const request = vi.fn(async () => {
      const ok = answers[request.mock.calls.length - 1];
      if (typeof ok !== 'boolean') throw new Error('offline');
      return { ok };
    });
    const result = fetchRetry(request, 'http://api', 100, 3);
    await vi.advanceTimersByTimeAsync((requests - 1) * 100);
    await expect(result).resolves.toEqual(expected);
    expect(request).toHaveBeenCalledTimes(requests);
  });
});

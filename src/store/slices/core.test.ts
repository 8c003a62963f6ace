import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import type { AnyAction } from '@core/types';
import { has401Error } from '@/services/coreParsing';
import { Events, type AppBusEvent } from '@/services/events';
import { coreReducer, logFormError, resetError401 } from './core';

beforeEach(() => {
  vi.useFakeTimers();
});
afterEach(() => {
  vi.useRealTimers();
});

const after = (...actions: AnyAction[]) => actions.reduce(coreReducer, undefined as never);
const failure = (status: number, resource: string) => ({ type: 'CRUD_FAILURE', resource, error: { status } });

it.each([
  ['a refused request', failure(401, 'appointments'), true],
  [
    'a refused request inside its loading record',
    { type: 'X', payload: { currentAction: failure(401, 'hcd') } },
    true,
  ],
  ['a wrong password', failure(401, 'passwordCheck'), false],
  ['a refused login', failure(401, 'users'), false],
  ['a failure of the authentication', { ...failure(401, 'appointments'), type: 'AUTH_FAILURE' }, false],
  ['another failure', failure(403, 'appointments'), false],
  ['a failure of no resource', { type: 'X', error: { status: 401 } }, false],
])('tells the end of a login: %s', (_case, action, ends) => {
  expect(has401Error(undefined, action)).toBe(ends);
});

it('keeps the refusal until the app starts afresh, a server fault until the next answer', () => {
  const faulty = after(failure(401, 'appointments'), failure(500, 'appointments'));
  expect(faulty).toMatchObject({ error401: true, error500: true });
  expect(coreReducer(faulty, logFormError({ key: 'login', error: 'E' }))).toMatchObject({
    error500: true,
    formError: { login: 'E' },
  });
  expect(coreReducer(faulty, resetError401())).toMatchObject({ error401: false, error500: false });
});

it('counts the requests in flight, never below none', () => {
  const [add, remove] = [{ type: 'ADD_LOADING' }, { type: 'REMOVE_LOADING' }];
  expect(after(remove, add, add, remove).loading).toBe(1);
});

it('hands every action to the listeners of the bus, until they end', () => {
  const heard: AppBusEvent[] = [];
  const hear = (event: AppBusEvent) => heard.push(event);
  const stops = [Events.listen(hear), Events.listen(hear)];
  const message = { resource: 'document', action: 'CREATED', payload: { id: 42 } };
  after({ type: '@@WS/MESSAGE', message });
  expect(heard).toEqual([]);

  vi.advanceTimersByTime(50);
  expect(heard).toHaveLength(2);
  expect(heard[0]).toEqual({ type: '@@WS/MESSAGE', message, res: 'document', payload: message });

  stops.forEach((stop) => stop());
  after({ type: 'X' });
  vi.advanceTimersByTime(50);
  expect(heard).toHaveLength(2);
});

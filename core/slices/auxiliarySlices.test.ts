import { combineReducers } from 'redux';
import { expect, it } from 'vitest';
import type { AnyAction, AnyRecord } from '../types';
import { announcementReducer } from './announcementsSlice';
import { availabilitiesDenormalize, availabilitiesReducer } from './availabilitiesSlice';
import { errorActions, errorReducer, loadingActions, loadingReducer } from './requestRegistry';
import { storeActions, storeReducer } from './storeReset';

it('keeps the requests in flight and the newest failures', () => {
  const [first, second] = [{ type: 'GET_ONE' }, { type: 'GET_ONE' }];
  let loading = [first, second].map(loadingActions.addLoading).reduce(loadingReducer, undefined as never);
  loading = loadingReducer(loading, loadingActions.removeLoading(first));
  expect(loading).toEqual([second]);
  expect(loading[0]).toBe(second);

  let errors = errorReducer(undefined, { type: '' });
  for (let i = 0; i < 200; i += 1) errors = errorReducer(errors, errorActions.addError(first, i));
  expect(errors).toHaveLength(50);
  expect(errors.at(-1)?.error).toBe(199);
});

it('resets the store but for the slices to keep', () => {
  const remember = (state: string = 'initial', { type }: AnyAction) =>
    type === 'CHANGE' ? 'changed' : state;
  const reducer = storeReducer(combineReducers({ websocket: remember, users: remember }));
  const changed = reducer(undefined, { type: 'CHANGE' });
  expect(reducer(changed, storeActions.resetStore({ toKeepStates: ['websocket'] }))).toEqual({
    websocket: 'changed',
    users: 'initial',
  });
});

it('gathers the availabilities of each card', () => {
  const read = (practitionerId: number, ...ids: number[]) => ({
    type: 'GET_LIST_SUCCESS',
    resource: 'availabilities',
    query: { centerId: 7, practitionerId },
    payload: { items: ids.map((id) => ({ id, startDate: `day ${id}` })) },
  });
  const { data } = [read(9, 1, 2), read(8, 3), read(9, 2)].reduce(
    availabilitiesReducer,
    undefined as never,
  ) as AnyRecord;
  expect(availabilitiesDenormalize('7_9', data)).toEqual({
    id: '7_9',
    availabilities: [{ id: 2, startDate: 'day 2' }],
  });
  expect(Object.keys(data.cards)).toEqual(['7_9', '7_8']);
});

it('hears the announcements for its services alone', () => {
  const reducer = announcementReducer(['FRONT_PATIENT']);
  const announce = (service: string) => ({
    type: 'ANNOUNCEMENT',
    payload: { service, channel: 'maintenance', status: false },
  });
  const initial = reducer(undefined, { type: '' });
  expect(reducer(initial, announce('FRONT_PRO'))).toBe(initial);
  expect(reducer(initial, announce('FRONT_PATIENT'))).toMatchObject({
    maintenance: false,
    status: { maintenance: 'fetched', encryption: 'inital' },
  });
});

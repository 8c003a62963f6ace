import { expect, it } from 'vitest';
import { translateMessage, type WsResourceMap } from './serverMessages';

const resourceMap: WsResourceMap = {
  appointment: { resource: 'appointments', params: { aggregateWith: 'patient' } },
  videoSession: { resource: 'videoSessions', chunkUrlResource: 'video-sessions' },
};
const payload = { id: 42 };
const readAgain = { type: 'GET_ONE', target: 'list', chunkId: 42 };

it.each([
  [
    { resource: 'appointment', action: 'UPDATED', payload },
    {
      ...readAgain,
      chunkUrlResource: 'appointments',
      payload: { id: 42, params: { aggregateWith: 'patient' } },
    },
  ],
  [
    { resource: 'videoSession', action: 'CREATED', payload },
    { ...readAgain, chunkUrlResource: 'video-sessions' },
  ],
  [{ resource: 'unknown', action: 'UPDATED', payload }, undefined],
  [{ resource: 'appointment', action: 'UPDATED' }, undefined],
  [
    { resource: 'appointment', action: 'DELETED', payload },
    { type: 'DELETE_SUCCESS', resource: 'appointments', payload, query: { params: payload } },
  ],
  [
    { resource: 'appointment', action: 'JOIN', payload },
    { type: 'GET_ONE_SUCCESS', target: 'list', payload },
  ],
  [{ action: 'AUTHENTICATE', payload: { isAuthenticated: true } }, { type: 'WS_AUTHENTICATE_SUCCESS' }],
  [{ action: 'AUTHENTICATE' }, { type: 'WS_AUTHENTICATE_FAILURE' }],
  [{ message: { type: 'ANY', id: 1 } }, { type: 'ANY', id: 1 }],
  [{ action: 'toString', message: { text: 'no action' } }, undefined],
])('%o becomes %o', (message, expected) => {
  const extendAction = (action: object) => ({ ...action, userId: 5 }) as never;
  const actions = translateMessage(message, resourceMap, extendAction, {});
  expect(actions).toMatchObject(expected ? [{ ...expected, userId: 5 }] : []);
});

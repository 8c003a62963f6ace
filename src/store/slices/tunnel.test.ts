import { expect, it } from 'vitest';
import type { AnyAction } from '@core/types';
import { centerTunnel, practitionerTunnel, tunnelReducer } from './tunnel';
import {
  addSelection,
  cleanSelections,
  resetTunnel,
  setTunnelConsultationReason,
  setTunnelItem,
  validationInstructions,
} from './tunnelActions';

const after = (...actions: AnyAction[]) => actions.reduce(tunnelReducer, undefined as never);

it.each([
  ['a centre', { type: 'CENTER' }, centerTunnel],
  ['a practitioner', { id: 3 }, practitionerTunnel],
])('books with %s over its own steps, and keeps earlier answers', (_case, card, components) => {
  const state = after(addSelection('patient', { id: 1 }), setTunnelItem(card));
  expect(state).toMatchObject({ item: card, components, minIndex: 1, maxIndex: 2, currentIndex: 0 });
  expect(state.patient).toEqual({ id: 1, selected: true });
});

it.each([
  ['an answer without content', [addSelection('patient', '')], { patient: { selected: true } }],
  ['cleared answers', [addSelection('center', { id: 1 }), cleanSelections(['center'])], { center: {} }],
  [
    'accepted instructions',
    [addSelection('instructions', { text: 'A jeun' }), validationInstructions(true)],
    { instructions: { text: 'A jeun', validate: true, selected: true } },
  ],
  [
    'a reason that is possible in both ways',
    [setTunnelConsultationReason({ id: 5, consultationType: 'PHYSICAL_OR_TELECONSULTATION' })],
    { consultationReason: { id: 5, selectedType: 'PHYSICAL', selected: true } },
  ],
])('holds %s', (_case, actions, part) => {
  expect(after(...actions)).toMatchObject(part);
});

it('forgets an answer that has no field at the start', () => {
  expect(after(addSelection('card', { id: 1 }), resetTunnel())).toEqual(after(resetTunnel()));
});

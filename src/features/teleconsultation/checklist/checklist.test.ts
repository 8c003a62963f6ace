import { expect, it } from 'vitest';
import { initialStateGlobalReducer } from '@/store/slices/global';
import { checklistProgress } from './checklist';

const accepted = { instruction: { conditionsTLC: true, conditionsOfUse: true } };
const booked = { ...accepted, patient: { id: '1' }, consultationReason: { id: -1, value: 'Suivi' } };
const all = { ...booked, card: { id: 'pm' }, requirements: true };
const half = { instruction: { conditionsTLC: true, conditionsOfUse: false } };

it.each([
  ['nothing is answered', {}, 'instruction', 1],
  ['one of two conditions is accepted', half, 'instruction', 1],
  ['the conditions are accepted', accepted, 'patient', 2],
  ['an appointment has filled the first steps', booked, 'card', 4],
  ['all is answered', all, 'start_tlc', 6],
  ['the card was taken back: the steps after it stay', { ...all, card: false }, 'card', 5],
  ['no card was needed, at another price', { ...all, card: true }, 'card', 5],
])('shows the way on when %s', (_case, answers, next, visible) => {
  const progress = checklistProgress({ ...initialStateGlobalReducer.findImmediateTlc, ...answers }, false);
  expect([progress.next, progress.visible.length]).toEqual([next, visible]);
});

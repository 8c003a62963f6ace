import { expect, it } from 'vitest';
import { startStore } from '@/testing/testStore';
import { addSelection } from '@/store/slices/tunnelActions';
import { apiInstructionsGetList, instructionsOf } from './apiInstructionsGetList';
import { isEachTicked, shownChecks } from './checks';

it('asks for what the reason demands, then for what the practitioner does', () => {
  const reason = { patientLimitation: 'CENTER', minimumAge: 18, maximumAge: 60 };
  const { prat, tlc, visible } = instructionsOf(reason, ['<p>Venir à jeun</p>']);
  expect(prat).toEqual([
    'Ce RDV est réservé à la patientèle connue du praticien / centre',
    'Ce RDV est réservé aux patients âgés de plus de 18 ans.',
    'Ce RDV est réservé aux patients âgés de moins de 60 ans.',
    '<p>Venir à jeun</p>',
  ]);
  expect([tlc, visible]).toEqual([[], true]);
  expect(instructionsOf({ selectedType: 'TELECONSULTATION' }, [])).toMatchObject({ prat: [], visible: true });
  expect(instructionsOf({ minimumAge: 0 }, []).visible).toBe(false);
});

it('tells the patient of instructions that could not be read, and reads them again', async () => {
  const answers = [undefined, { items: ['<p>Venir à jeun</p>'] }];
  const { dispatch, getState } = startStore(() => answers.shift());
  const reason = { id: 'r', selectedType: 'PHYSICAL' };
  dispatch(addSelection('consultationReason', reason));
  await apiInstructionsGetList(reason, {});
  expect(getState().tunnel.instructions).toMatchObject({ isIncomplete: true, visible: true, prat: [] });
  await apiInstructionsGetList(reason, getState().tunnel.instructions);
  expect(getState().tunnel.instructions).toMatchObject({
    isIncomplete: false,
    prat: ['<p>Venir à jeun</p>'],
  });
});

it.each([
  ['the first point alone', {}, [], '0', false],
  ['the next one once it is ticked', { 'PRAT-0': true }, [], '0 1', false],
  ['a tapped one for good', { 'PRAT-0': false, 'PRAT-1': true }, [], '0 1 2', false],
  ['all that was accepted', {}, ['a', 'b', 'c'], '0 1 2', true],
  ['a text that came since as not read', {}, ['a', 'b'], '0 1 2', false],
])('shows %s', (_case, taps, accepted, shown, isReady) => {
  const given = ['PRAT', ['a', 'b', 'c'], taps, accepted] as const;
  expect(
    shownChecks(...given)
      .map(({ key }) => key.slice(-1))
      .join(' '),
  ).toBe(shown);
  expect(isEachTicked(...given)).toBe(isReady);
});

import { expect, it } from 'vitest';
import type { AnyAction } from '@core/types';
import { CardHcd } from '@/models/CardHcd';
import {
  globalReducer,
  initialStateGlobalReducer,
  resetFindTlcSetting,
  setFindTlcSetting,
  setPractitionerForTlc,
  setTlcCameraSetting,
} from './global';

const after = (...actions: AnyAction[]) =>
  actions.reduce(globalReducer, initialStateGlobalReducer).findImmediateTlc;

it.each([
  ['flips without a value', [setTlcCameraSetting('publishAudio')], { publishAudio: false }],
  [
    'flips back',
    [setTlcCameraSetting('publishAudio'), setTlcCameraSetting('publishAudio')],
    { publishAudio: true },
  ],
  [
    'keeps an explicit false',
    [setTlcCameraSetting('isUploadingDocument', false)],
    { isUploadingDocument: false },
  ],
])('a toggle of the call %s', (_case, actions, camera) => {
  expect(after(...actions).camera).toMatchObject(camera);
});

it.each([
  [
    'a record joins the earlier one',
    'patient',
    [{ id: 1, city: 'Lyon' }, { id: 2 }],
    { id: 2, city: 'Lyon' },
  ],
  ['true replaces a record', 'card', [{ id: 1 }, true], true],
  ['nothing over nothing is an empty record', 'card', [null], {}],
])('an answer of the checklist: %s', (_case, name, values, entry) => {
  const settings = after(...values.map((value) => setFindTlcSetting(name as 'card', value as true)));
  expect(settings).toMatchObject({ [name]: entry, reset: false });
});

it('starts the checklist afresh and tells when', () => {
  const { reset, ...settings } = after(setFindTlcSetting('requirements', true), resetFindTlcSetting());
  expect(reset).toBeTypeOf('number');
  expect(settings).toMatchObject({ requirements: false, patient: false });
});

it('always holds a card with its methods', () => {
  expect(after(setPractitionerForTlc({ id: 7 })).practitioner).toMatchObject({ id: 7 });
  expect(after(setPractitionerForTlc(false)).practitioner).toBeInstanceOf(CardHcd);
});

it('has the patient chosen again for another centre that only takes whom it knows', () => {
  const patientAt = (id: string, teleconsultationPatientLimitation: string) => {
    const known = { center: { id: 'known' } };
    const next = { center: { id }, settings: { teleconsultationPatientLimitation } };
    return after(
      setPractitionerForTlc(known),
      setFindTlcSetting('patient', { id: 1 }),
      setPractitionerForTlc(next),
    ).patient;
  };
  expect([patientAt('other', 'CENTER'), patientAt('known', 'CENTER'), patientAt('other', 'PUBLIC')]).toEqual([
    false,
    { id: 1 },
    { id: 1 },
  ]);
});

it('has the payment card chosen again for another practitioner', () => {
  const cardFor = (practitionerId: string) =>
    after(
      setPractitionerForTlc({ professional: { practitionerId: 'Anna' } }),
      setFindTlcSetting('card', { id: 1 }),
      setPractitionerForTlc({ professional: { practitionerId } }),
    ).card;
  expect([cardFor('Anna'), cardFor('Léo')]).toEqual([{ id: 1 }, false]);
});

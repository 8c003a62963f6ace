import { expect, it } from 'vitest';
import { HttpError } from '@core/rest/httpError';
import { transFormError } from '@core/slices/resourceSlice';
import type { AnyRecord } from '@core/types';
import { startStore } from '@/testing/testStore';
import { t } from '@/services/translation';
import { findReplaced } from './replacedAppointment';
import { refusalOf } from './refusalOf';

const failureOf = (status: number, body: AnyRecord) =>
  new HttpError(body.message ?? '', status, body.code, body.subCodes ?? [], body);

const already = 'ALREADY_APPOINTMENT_FOR_PRACTITIONER';
const concerned = { id: '7', startDate: '2026-06-01T07:30:00Z' };

const atThatTime = 'PATIENT_ALREADY_HAS_APPOINTMENT_AT_THAT_TIME';

it.each<[string, number, AnyRecord, object]>([
  [
    'each reason once, and no code that has no words',
    400,
    { code: 'BAD_REQUEST', subCodes: ['A', atThatTime, atThatTime], errorCode: 'B' },
    { reasons: [t(atThatTime)], canChooseOtherHour: true, canChooseOtherPatient: false },
  ],
  [
    'an appointment in the way, wherever its code stands',
    409,
    { code: already, subCodes: ['OTHER'], data: { appointment: concerned } },
    { alreadyBooked: already, concerned, canChooseOtherPatient: true },
  ],
  [
    'a slot that is gone',
    404,
    { code: 'ENTITY_NOT_FOUND' },
    { isGone: true, reasons: [t('APPOINTMENT_ENTITY_NOT_FOUND')], canChooseOtherPatient: false },
  ],
  [
    'a patient who is not taken',
    409,
    { code: 'X', subCodes: ['PATIENT_IS_BLACKLISTED'] },
    { canChooseOtherHour: false, canChooseOtherPatient: false },
  ],
  [
    'one reason among others',
    409,
    { code: 'X', subCodes: ['Y', 'PATIENT_IS_BLACKLISTED'] },
    { canChooseOtherPatient: true },
  ],
  ['a gateway that fails', 502, {}, { reasons: [], canChooseOtherPatient: true }],
])("reads %s, from the store's error and from the request's", (_case, status, body, refusal) => {
  const failure = failureOf(status, body);
  for (const error of [failure, transFormError(failure)]) {
    expect(refusalOf(error)).toMatchObject(refusal);
  }
});

it.each([
  ['the named one, without a question', concerned, '7', undefined],
  [
    'the one at the named time, with whomever it is',
    { startDate: concerned.startDate },
    'named',
    { profileId: 'p' },
  ],
  ['the next one with the practitioner', {}, 'next', { profileId: 'p', practitionerId: 'd' }],
  ['none when the named one is gone', { startDate: '2026-07-01T07:30:00Z' }, false, { profileId: 'p' }],
])('replaces %s', async (_case, named, id, query) => {
  let asked: AnyRecord | undefined;
  const { dispatch } = startStore((_request, { payload }) => {
    asked = payload;
    return {
      items: [
        { id: 'called off', startDate: '2026-04-01T07:30:00Z', appointmentStatus: 'CANCELLED' },
        { id: 'named', startDate: concerned.startDate },
        { id: 'next', startDate: '2026-05-01T07:30:00Z' },
      ],
    };
  });
  const refusal = { ...refusalOf({}), alreadyBooked: 'ALREADY_APPOINTMENT_FOR_SPECIALITY', concerned: named };
  expect(await findReplaced(dispatch, refusal, { practitionerId: 'd', profileId: 'p' })).toBe(id);
  const { practitionerId, profileId } = asked ?? {};
  expect(asked && { profileId, ...(practitionerId && { practitionerId }) }).toEqual(query);
});

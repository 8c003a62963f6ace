import { act, fireEvent, render, screen } from '@testing-library/react';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import type { AnyRecord } from '@core/types';
import { Appointments } from '@/models/Appointments';
import { account, refusal, startStore } from '@/testing/testStore';
import { WithStore } from '@/testing/WithStore';
import { setCurrentUser } from '@/models/User';
import { TlcAppointmentJoinButton } from './TlcAppointmentJoinButton';

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

const record = {
  id: '7',
  type: 'TELECONSULTATION',
  profileId: 'holder',
  consultationReason: { name: 'Suivi' },
  cardHcd: {
    id: 'card',
    center: { id: 'c' },
    settings: { maxTeleconsultationPrice: 0, teleconsultationPatientLimitation: 'CENTER' },
  },
};
const cancelled = 'Le rendez-vous a été annulé à la demande du praticien';

it.each([
  ['opens the prepared checklist', true, {}, 'card', undefined],
  ['waits until it is time', false, {}, undefined, undefined],
  ['says who cancelled', true, { status: 'DELETED', cancelReason: 'BY_PRACTITIONER' }, undefined, cancelled],
  ['says why nothing opens', true, undefined, undefined, expect.any(String)],
])('%s', async (_case, isSoon, change, practitionerId, message) => {
  const { getState } = startStore(() => {
    if (!change) throw refusal(500);
    return { ...record, ...change };
  });
  setCurrentUser(account);
  render(
    <WithStore>
      <TlcAppointmentJoinButton appointment={new Appointments(record)} isSoon={isSoon} />
    </WithStore>,
  );
  fireEvent.click(screen.getByTestId('TlcAppointmentJoinButton'));
  await act(() => vi.advanceTimersByTimeAsync(1000));

  const { practitioner, patient, consultationReason, card } = getState().global.findImmediateTlc;
  expect(practitioner.id).toBe(practitionerId);
  expect((getState().overlay.modal as AnyRecord)?.mainTxt).toEqual(message);
  if (practitionerId)
    expect([patient, consultationReason, card]).toMatchObject([{ id: 'holder' }, { value: 'Suivi' }, true]);
});

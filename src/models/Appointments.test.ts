import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { Appointments } from './Appointments';

beforeEach(() => void vi.useFakeTimers({ now: new Date('2026-12-17T10:00:00Z') }));
afterEach(() => void vi.useRealTimers());

const startsIn = (minutes: number, fields: object = { type: 'TELECONSULTATION' }) =>
  new Appointments({ startDate: new Date(Date.now() + minutes * 60_000).toISOString(), ...fields });

it.each([
  [16, undefined, false],
  [15, undefined, true],
  [-60, undefined, true],
  [-61, undefined, false],
  [5, { type: 'PHYSICAL', isTeleconsultation: true }, true],
  [5, { type: 'DIRECT_TELECONSULTATION' }, false],
  [5, { type: 'TELECONSULTATION', appointmentStatus: 'COMPLETED' }, false],
  [5, { type: 'TELECONSULTATION', videoSessionInformation: { currentStatus: 'FINISHED' } }, false],
])('lets the patient enter %i minutes before the start with %j: %s', (minutes, fields, isSoon) => {
  expect(startsIn(minutes, fields).isTLCSoon()).toBe(isSoon);
});

it('dates the appointment by the clocks at the practitioner’s', () => {
  const appointment = new Appointments({
    startDate: '2026-12-17T10:00:00Z',
    endDate: '2026-12-17T10:29:59Z',
    cardHcd: { settings: { timeZone: 'Indian/Reunion' } },
  });
  expect(appointment.getDuration()).toBe(29);
  expect(appointment.startDateInPraticianTimezone.format('HH:mm')).toBe('14:00');
  expect(appointment.startDateInPraticianTimezone.valueOf()).toBe(appointment.startDate.getTime());
  expect(new Appointments(appointment)).toEqual(appointment);
});

it('is whole without a record', () => {
  const appointment = new Appointments();
  expect(appointment.getId()).toBe(false);
  expect(appointment.startDate.getTime()).toBeNaN();
  expect(new Appointments({ startDate: null }).startDate.getTime()).toBeNaN();
  expect(appointment.cardHcd.settings.getTimeZone()).toBe('Europe/Paris');
  expect(appointment.getConsultationReason()).toBe('');
});

it.each([
  [{ payStatus: 'WAITING_STRIPE' }, [], 'TLC_CHARGED_PROCEEDING'],
  [{ payStatus: 'WAITING_STRIPE' }, [true], 'TLC_CHARGED'],
  [{ payStatus: 'TO_CAPTURE', expirationDate: '2026-12-18T10:00:00Z' }, [], 'TLC_CHARGE_PAYMENT'],
  [{ payStatus: 'TO_CAPTURE', expirationDate: '2026-12-16T10:00:00Z' }, [], 'TLC_CHARGE_PAYMENT_EXPIRED'],
  [{ payStatus: 'TO_CAPTURE' }, [false, true], 'TLC_CHARGE_PAYMENT_POSTERIOR'],
  [{ payStatus: 'PAYED', stripePaymentIntentId: 'pi_demo' }, [], 'TLC_CHARGE_PAYMENT_DISABLED'],
  [{}, [], undefined],
])('labels the payment %j as the practitioner sees it', (paymentInformation, flags, text) => {
  expect(new Appointments({ paymentInformation }).getTlcPaymentStatus(...(flags as [])).text).toBe(text);
});

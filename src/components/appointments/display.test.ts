/*
 * Checks what an appointment's card tells the patient as the start nears, passes and recedes. Most
 * cases build an appointment a number of minutes from a fixed time and send it through
 * `appointmentDisplay`, whose result feeds both `appointmentHeader` and `footerBars`, so status,
 * reminder and bars are tested together. The cases about dates set the `TZ` variable instead, as
 * the result depends on the phone's zone. The last ones cover a delay's colours, an empty record
 * and whether the patient is still expected.
 */
import { afterEach, expect, it, vi } from 'vitest';
import { Appointments } from '@/models/Appointments';
import { appointmentDisplay, appointmentHeader, isExpected } from './display';
import { footerBars } from './footer';

const now = Date.parse('2026-05-06T10:00:00Z');
const PHYSICAL = { type: 'PHYSICAL' };
const VIDEO = { type: 'TELECONSULTATION' };
const DIRECT = { type: 'DIRECT_TELECONSULTATION' };
const as = (appointmentStatus: string) => ({ appointmentStatus });
/**
 * The video session has a state of its own, apart from `appointmentStatus`. `PATIENT_FINISHED`
 * completes a booked call two minutes after its start, while `FINISHED` leaves a direct one in
 * progress until its status is `COMPLETED`.
 */
const session = (currentStatus: string) => ({ videoSessionInformation: { currentStatus } });

/** Starts so many minutes from now and lasts 20. */
const inMinutes = (minutes: number, ...fields: object[]) =>
  new Appointments({
    status: 'ACTIVE',
    appointmentStatus: 'NONE',
    startDate: new Date(now + minutes * 60_000),
    endDate: new Date(now + (minutes + 20) * 60_000),
    ...Object.assign({}, ...fields),
  });

/** What the card says and offers. */
function card(appointment: Appointments) {
  const display = appointmentDisplay(appointment, now);
  const { appointmentDateTime, appointmentTimeReminder, appointmentProDelay, status } = display;
  const header = appointmentHeader(appointmentDateTime, appointmentTimeReminder, appointmentProDelay, status);
  // The labels are joined in the order of the bars, so a row also fixes which of two stands first;
  // no bars give an empty string.
  return [
    status,
    header[2],
    footerBars(display)
      .map(({ label }) => label)
      .join(),
  ];
}

const directions = 'GO_TO_RDV';
const test = 'TLC_DEVICE_TEST';

// Many rows stand on either side of a limit. 10,080 minutes are exactly one week, the last minute
// with directions. Minutes are rounded up, so 15.1 counts as 16 and is too early to join. Half a
// minute after the start the reminder has changed but the status hasn't, as that takes a full
// minute. Slots last 20 minutes, and the minute in which they end still counts: 20.9 is not over,
// 21 is. A delay of 45 keeps a call open 65 minutes after its start.
it.each([
  ['next week', [10_080, PHYSICAL], ['NONE', '7 jours', directions]],
  ['a minute more than a week away', [10_081, PHYSICAL], ['NONE', '2 semaines', '']],
  ['about to start', [0.5, PHYSICAL], ['NONE', '1 min', directions]],
  ['in its first minute', [-0.5, PHYSICAL], ['NONE', 'Maintenant', directions]],
  ['a minute old', [-1, PHYSICAL], ['IN_PROGRESS', 'Maintenant', directions]],
  ['in the last minute that counts', [-20.9, PHYSICAL], ['IN_PROGRESS', 'Maintenant', directions]],
  ['over', [-21, PHYSICAL], ['COMPLETED', 'Terminé', '']],
  ['closed early by the practice', [-1, PHYSICAL, as('COMPLETED')], ['COMPLETED', 'Terminé', '']],
  ['not kept by the patient', [5, PHYSICAL, as('NO_SHOW')], ['MISSED', 'Manqué', '']],
  ['cancelled', [60, PHYSICAL, as('CANCELLED')], ['CANCELLED', 'Annulé', 'reTakeAppointment']],
  ['deleted', [60, VIDEO, { status: 'DELETED' }], ['CANCELLED', 'Annulé', 'reTakeAppointment']],
  ['a call 16 minutes away', [15.1, VIDEO], ['NONE', '16 min', test]],
  ['a call 15 minutes away', [15, VIDEO], ['NONE', '15 min', `${test},TLC_START`]],
  ['a call whose time has come', [0, VIDEO], ['NONE', 'Maintenant', 'TLC_JOIN']],
  ['a call that nobody ended', [-20, VIDEO], ['IN_PROGRESS', 'Maintenant', 'TLC_JOIN']],
  ['a call that never was', [-21, VIDEO], ['MISSED', 'Manqué', '']],
  ['a call that is late', [-65, VIDEO, { proDelay: 45 }], ['IN_PROGRESS', 'Maintenant', 'TLC_JOIN']],
  [
    'a call whose waiting room was left',
    [5, VIDEO, session('PATIENT_CANCELLED')],
    ['NONE', '5 min', `${test},TLC_START`],
  ],
  ['the same, later', [-21, VIDEO, session('PATIENT_CANCELLED')], ['COMPLETED', 'Terminé', 'TLC_END']],
  [
    'a call that the patient left',
    [-2, VIDEO, session('PATIENT_FINISHED')],
    ['COMPLETED', 'Terminé', 'TLC_END'],
  ],
  ['a call without booking', [-2, DIRECT, session('FINISHED')], ['IN_PROGRESS', 'Maintenant', 'TLC_JOIN']],
  ['the same, closed', [-2, DIRECT, as('COMPLETED')], ['COMPLETED', 'Terminé', 'TLC_END']],
  [
    'a call without a status',
    [5, VIDEO, { appointmentStatus: null }],
    ['NONE', '5 min', `${test},TLC_START`],
  ],
  ['over, with a status of later days', [-21, PHYSICAL, as('CONFIRMED')], ['COMPLETED', 'Terminé', '']],
  ['over, without an end', [-61, PHYSICAL, { endDate: null }], ['COMPLETED', 'Terminé', '']],
  ['that runs late', [-60, PHYSICAL, as('PENDING')], ['IN_PROGRESS', 'Maintenant', directions]],
  ['that the practice never closed', [-2000, PHYSICAL, as('PENDING')], ['COMPLETED', 'Terminé', '']],
  ['a missed call that waits', [5, VIDEO, as('NO_SHOW')], ['NO_SHOW', '5 min', '']],
] as [string, [number, ...object[]], string[]][])('shows an appointment %s', (_, given, shown) => {
  // Later fields override earlier ones and the defaults of `inMinutes`, which is how a row can
  // take away the end or the status.
  expect(card(inMinutes(...given))).toEqual(shown);
});

// A zone left set would move the dates of the cases that follow.
afterEach(() => void vi.unstubAllEnvs());

// The reminder counts time that really passes, not the difference between clocks. From 10:00 to
// 10:00 is 23 hours in March, short of a day, but 25 in October, which reads as one day. The 13
// and a half hours of the last row are rounded down.
it.each([
  // The clocks go forward in the night between: the day has 23 hours.
  ['Europe/Paris', '2026-03-28T09:00:00Z', '2026-03-29T08:00:00Z', 'Dim. 29 Mars. 10:00', '23 heures'],
  ['Europe/Paris', '2026-10-24T08:00:00Z', '2026-10-25T09:00:00Z', 'Dim. 25 Oct. 10:00', '1 jour'],
  // An evening in Paris is the next day for a phone on La Réunion.
  ['Indian/Reunion', '2026-07-01T08:00:00Z', '2026-07-01T21:30:00Z', 'Jeu. 02 Juil. 01:30', '13 heures'],
])('dates by the clocks around the phone in %s', (zone, today, startDate, when, reminder) => {
  vi.stubEnv('TZ', zone);
  const appointment = new Appointments({ startDate, appointmentStatus: 'NONE' });
  const display = appointmentDisplay(appointment, Date.parse(today));
  const [date, hour, time] = appointmentHeader(
    display.appointmentDateTime,
    display.appointmentTimeReminder,
    undefined,
    display.status,
  );
  expect([`${date} ${hour}`, time]).toEqual([when, reminder]);
});

// A visit is dated by the practitioner's zone, which is Paris unless the card's settings name
// another, and a teleconsultation by the phone's. So 08:00 UTC is 10:00 for a visit in Paris and
// 12:00 for one on La Réunion, but 09:00 for a call taken on the Canaries.
it.each([
  // On holiday, at home overseas, and on the day after the one in Paris.
  ['Atlantic/Canary', 'PHYSICAL', '2026-07-01T08:00:00Z', {}, 'Mer. 01 Juil. 10:00'],
  ['Indian/Reunion', 'PHYSICAL', '2026-07-01T21:30:00Z', {}, 'Mer. 01 Juil. 23:30'],
  ['Europe/Paris', 'PHYSICAL', '2026-07-01T08:00:00Z', { timeZone: 'Indian/Reunion' }, 'Mer. 01 Juil. 12:00'],
  ['Atlantic/Canary', 'TELECONSULTATION', '2026-07-01T08:00:00Z', {}, 'Mer. 01 Juil. 09:00'],
])(
  'on a phone in %s, dates a %s appointment by the clocks where the patient is then',
  (zone, type, startDate, settings, when) => {
    vi.stubEnv('TZ', zone);
    // The current time can be left out here: only the date is read, and it doesn't depend on it.
    const { appointmentDateTime } = appointmentDisplay(
      new Appointments({ type, startDate, cardHcd: { settings } }),
    );
    expect(appointmentHeader(appointmentDateTime, 0, undefined, 'NONE').slice(0, 2).join(' ')).toBe(when);
  },
);

it('marks a delay only while the patient may wait for it', () => {
  const colorsOf = (...fields: object[]) => {
    const { appointmentDateTime, appointmentProDelay, status } = appointmentDisplay(
      inMinutes(-5, PHYSICAL, { proDelay: 75 }, ...fields),
      now,
    );
    // From the fourth entry on, the header holds the background, the reminder's colour and the
    // date's decoration.
    return [
      appointmentProDelay,
      ...appointmentHeader(appointmentDateTime, 0, appointmentProDelay, status).slice(3),
    ];
  };
  // The text of the delay stays the same in all three states. Five minutes into the slot the visit
  // is in progress, so the delay tints the header; once completed it has the usual tint, and a
  // cancelled one looks lost.
  expect(colorsOf()).toEqual(['1 h15 min', '#FEF3EA', '#4EB3C9', 'none']);
  expect(colorsOf(as('COMPLETED'))).toEqual(['1 h15 min', '#EDF7FA', '#4EB3C9', 'none']);
  expect(colorsOf(as('CANCELLED'))).toEqual(['1 h15 min', '#FFF5F5', '#F68092', 'line-through']);
});

it('is calm about nothing at all', () => {
  const { appointmentDateTime, status, appointmentTimeReminder } = appointmentDisplay(
    new Appointments(),
    now,
  );
  // Without a usable start the date must be an empty string, not the text of an invalid date.
  expect(appointmentHeader(appointmentDateTime, appointmentTimeReminder, undefined, status)[0]).toBe('');
});

it('expects nobody at what the practitioner called off', () => {
  // Both start in an hour, so only the status can make the difference.
  expect([as('NONE'), as('CANCELLED')].map((status) => isExpected(inMinutes(60, status), now))).toEqual([
    true,
    false,
  ]);
});

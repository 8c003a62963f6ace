import { afterEach, describe, expect, it, vi } from 'vitest';
import { AgendaSettings } from './AgendaSettings';
import { CardHcd } from './CardHcd';
import { Practitioner } from './Practitioner';

const doctor = { firstName: 'JEAN-paul marie', lastName: 'dupont', speciality: { isParamedical: false } };

it.each([
  [doctor, undefined, 'Dr. Jean-Paul Marie DUPONT'],
  [doctor, { isJobDisplayed: false }, 'Jean-paul Marie DUPONT'],
  [{ ...doctor, speciality: { isParamedical: true } }, undefined, 'Jean-Paul Marie DUPONT'],
  [{ ...doctor, speciality: undefined }, undefined, 'Jean-Paul Marie DUPONT'],
  [{ firstName: '', lastName: 'dupont' }, undefined, false],
])('names the practitioner %j', (record, options, name) => {
  expect(new Practitioner(record).getName(options)).toBe(name);
});

describe('a card', () => {
  const slots = {
    firstPhysicalFreeTimeslot: '2026-12-18T10:00:00Z',
    firstTeleconsultationFreeTimeslot: '2026-12-17T10:00:00Z',
  };

  it('has its four parts also when the record has none', () => {
    const card = new CardHcd(new CardHcd({ type: 'CENTER', center: { name: ' Centre ' } }));
    expect(card.getName()).toBe('Centre');
    expect(card.professional.getName()).toBe(false);
    expect(card.settings.getMaxTlcPrice()).toBe(25);
    expect(card.publicInformation.getSector()).toBe(false);
    expect(card.getNextAvailability()).toBe(false);
  });

  it.each([
    ['PRACTITIONER', { ...slots, isOnlineAppointment: true }, '2026-12-17T10:00:00.000Z'],
    ['PRACTITIONER', slots, undefined],
    ['CENTER', slots, '2026-12-17T10:00:00.000Z'],
  ])('of type %s with %j has its next free slot at %s', (type, settings, expected) => {
    const next = new CardHcd({ type, settings }).getNextAvailability();
    expect(next ? next.toISOString() : undefined).toBe(expected);
  });

  it('counts only the practitioners that a centre shows', () => {
    const practitioners = [
      { isVisibleOnline: true, speciality: { name: 'Dentiste' } },
      { isVisibleOnline: true },
      { isVisibleOnline: true, isSecret: true, speciality: { name: 'Dentiste' } },
      { speciality: { name: 'Dentiste' } },
    ];
    const card = new CardHcd({ type: 'CENTER', center: { practitioners } });
    expect(card.getPractionersLengthFilterByVisibility()).toBe(2);
    expect(Object.keys(card.getSpecialityAndPractitionerListFilterByVisibility())).toEqual([
      'Dentiste',
      'Non défini',
    ]);
    expect(card.getCardExpertiseTag({ name: 'Dentiste' })).toBe('Dentiste (3)');
  });

  it('tells which expertise the search found', () => {
    const expertises = [
      { id: '1', name: 'Genou', synonyms: [{ id: '2' }] },
      { id: '2', name: 'Ménisque' },
    ];
    const card = new CardHcd({ type: 'PRACTITIONER', publicInformation: { expertises } });
    expect(['1', '2', '3'].map((id) => card.getCardExpertiseTag({ id }))).toEqual([
      'Genou',
      'Ménisque',
      null,
    ]);
  });
});

describe('an immediate teleconsultation', () => {
  afterEach(() => void vi.useRealTimers());

  const window = {
    isTeleconsultation: true,
    teleconsultationAvailabilityStartTime: '2026-12-17T10:00:00Z',
    teleconsultationAvailabilityEndTime: '2026-12-17T12:00:00Z',
  };
  it.each([
    [window, '2026-12-17T10:00:01Z', true],
    [window, '2026-12-17T10:00:00Z', false],
    [{ ...window, isTeleconsultation: false }, '2026-12-17T11:00:00Z', false],
    [{ ...window, teleconsultationAvailabilityStartTime: null }, '2026-12-17T11:00:00Z', false],
  ])('with %j is possible at %s: %s', (settings, now, isAvailable) => {
    vi.useFakeTimers({ now: new Date(now) });
    expect(new AgendaSettings(settings).isPratAvailableForTlc()).toBe(isAvailable);
  });

  it('may be free', () => {
    expect(new AgendaSettings({ maxTeleconsultationPrice: 0 }).getMaxTlcPrice()).toBe(0);
  });
});

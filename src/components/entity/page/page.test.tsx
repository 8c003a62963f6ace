import { render, screen } from '@testing-library/react';
import { Linking, Platform } from 'react-native';
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { CardHcd } from '@/models/CardHcd';
import type { PublicInformationRecord } from '@/models/PublicInformation';
import { nextSlotDay } from './nextSlotDay';
import { noSlotText } from './noSlotText';
import { openMaps } from './openMaps';
import { priceText } from './payment';
import { PaymentMethodEntitySheet } from './PaymentMethodEntitySheet';
import { placeOf, placePosition, practicalInformation } from './place';
import { presentationOf } from './presentation';
import { webAddress } from './webAddress';

afterEach(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
});

it.each([
  [{ type: 'CONVENTIONED', price: 25, minPrice: 10, maxPrice: 90 }, '25€'],
  [{ type: 'FREE', minPrice: 30, maxPrice: 50.5 }, '30 - 50.5€'],
  [{ type: 'FREE', minPrice: 30, maxPrice: 0 }, '30€'],
  [{ type: 'FREE' }, ''],
])('writes the price %o', (price, text) => expect(priceText(price)).toBe(text));

it.each([
  ['https://www.cabinet.fr/a?b=1', 'https://www.cabinet.fr/a?b=1'],
  [' www.cabinet.fr ', 'https://www.cabinet.fr'],
  ['javascript:alert(1)', undefined],
  ['intent://scan/#Intent;end', undefined],
  ['tel:3615', undefined],
  ['bientôt en ligne', undefined],
  [null, undefined],
])('opens %o as %o', (text, address) => expect(webAddress(text)).toBe(address));

it.each([
  ['nothing', {}, ''],
  ['other ways only', { paymentMethods: ['TRANSFER'], refundMethods: null }, ''],
  ['one way', { paymentMethods: ['CASH', 'TRANSFER'] }, 'Carte de crédit : non, Chèques : non'],
])('calls refused what a practice leaves out, not when it names %s', (_, infos, refused) => {
  render(<PaymentMethodEntitySheet infos={infos as PublicInformationRecord} />);
  const labels = screen.queryAllByLabelText(/ : non$/).map((label) => label.getAttribute('aria-label'));
  expect(labels.join(', ')).toBe(refused);
});

describe('nextSlotDay', () => {
  beforeEach(() => {
    vi.useFakeTimers();
    vi.stubEnv('TZ', 'Europe/Paris');
  });
  afterEach(() => void vi.unstubAllEnvs());

  it.each<[string, string | false, string]>([
    ['2026-03-10T09:00:00', '2026-03-10T23:30:00', "Aujourd'hui"],
    ['2026-03-10T23:30:00', '2026-03-11T00:15:00', 'Demain'],
    // The night in which France loses an hour.
    ['2026-03-28T23:30:00', '2026-03-29T10:00:00', 'Demain'],
    ['2026-03-28T23:30:00', '2026-03-30T10:00:00', 'Lundi 30 mars'],
    ['2026-03-10T09:00:00', false, ''],
  ])('says at %s of %s: %s', (now, date, text) => {
    vi.setSystemTime(new Date(now));
    expect(nextSlotDay(date, new CardHcd())).toBe(text);
  });
});

it.each([
  ['Complet', { isOnlineAppointment: true, clientNorvelle: true }, 'Dentiste'],
  ['RDV en ligne actuellement indisponible', { clientNorvelle: true }, 'Dentiste'],
  ['Prise de RDV par téléphone', {}, 'Dentiste'],
  ['', {}, 'Pharmacie'],
])('says "%s" in place of a free time for %j, %s', (text, settings, name) => {
  const card = new CardHcd({ type: 'PRACTITIONER', settings, center: { speciality: { name } } });
  expect(noSlotText(card, 'Complet')).toBe(text);
});

describe('a place', () => {
  const publicInformation = {
    address: { location: { x: 4.8, y: 45.7 } },
    officeInformation: {
      officeAccessibility: {
        floor: '2',
        digitalCode: '',
        hasElevatorAccess: true,
        hasHandicapAccess: false,
        meansOfTransport: 'Métro A',
      },
    },
  };

  it('tells how to get in, without what is not there', () => {
    expect(practicalInformation({ publicInformation })).toEqual(['Étage : 2', 'Ascenseur : Oui']);
  });

  it.each([
    [
      { x: 4.8, y: 45.7 },
      { latitude: 45.7, longitude: 4.8 },
    ],
    [{ x: 0, y: 0 }, undefined],
    [undefined, undefined],
  ])('stands at %o', (location, position) => {
    expect(placePosition({ publicInformation: { address: { location } } })).toEqual(position);
  });

  it('is a centre card itself, and the centre of a practitioner card', () => {
    const practitioner = new CardHcd({ type: 'PRACTITIONER', id: 'card', center: { id: 'c2' } });
    const center = new CardHcd({ type: 'CENTER', id: 'c1' });
    expect(placeOf(center)?.id).toBe('c1');
    expect(placeOf(practitioner)?.id).toBe('c2');
    expect(placeOf(practitioner, [{ id: 'c1' }, { id: 'c2', name: 'Second' }])?.name).toBe('Second');
    expect(placeOf(practitioner, [{ id: 'c1' }])).toBeUndefined();
  });
});

it('presents what a practice says of itself', () => {
  const schedules = [
    { startTime: '09:00', endTime: '12:00' },
    { startTime: '14:00', endTime: '17:30' },
  ];
  const shown = presentationOf({
    spokenLanguages: ['fr', 'xx'],
    curriculums: [{ degree: 'DES', graduationDate: '2010-01-01' }, { degree: 'DU' }],
    officeInformation: {
      openingSchedules: { MONDAY: { isActive: true, schedules }, SUNDAY: { isActive: false, schedules } },
    },
  });
  expect(shown).toMatchObject({
    languages: ['Français', 'Xx'],
    curriculum: ['DES - 2010', 'DU'],
    openingHours: [{ day: 'Lundi', hours: '09:00\u00a0-\u00a012:00 / 14:00\u00a0-\u00a017:30' }],
    hasInformation: true,
    hasContact: true,
  });
  expect(
    presentationOf({ officeInformation: { openingSchedules: { SUNDAY: { schedules } } } }),
  ).toMatchObject({
    hasInformation: false,
    hasContact: false,
  });
});

it.each([
  ['<p>Cabinet <b>neuf</b> &amp; clair</p><p>Parking</p>', 'Cabinet neuf & clair\nParking'],
  ['Enfants < 3 ans\nle mardi', 'Enfants < 3 ans\nle mardi'],
])('describes a practice without tags: %j', (officeDescription, description) => {
  expect(presentationOf({ officeDescription }).description).toBe(description);
});

it('opens a web page where no maps application takes the place', async () => {
  vi.spyOn(Platform, 'select').mockReturnValue('geo:');
  const opened = vi.spyOn(Linking, 'openURL').mockRejectedValueOnce(new Error('Nobody opens this'));
  opened.mockResolvedValueOnce(undefined);
  await openMaps({ latitude: 45.7, longitude: 4.8, address: '1 rue Neuve & Cie, Lyon' });
  const place = '45.7,4.8?q=1%20rue%20Neuve%20%26%20Cie%2C%20Lyon';
  expect(opened.mock.calls).toEqual([[`geo:${place}`], [`https://www.google.com/maps/@${place}`]]);
});

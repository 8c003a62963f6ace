import { beforeEach, expect, it, vi } from 'vitest';
import { deviceLocation } from '@/platform/location';
import { PERMISSION_DENIED, TIMEOUT, type PositionError } from '@/platform/location/types';
import {
  convertDistance,
  convertLongLat,
  geolocalisation,
  getDistance,
  getFullAddress,
} from '@/services/geolocation';
import { messageError } from '@/services/messages';

vi.mock('@/services/messages', () => ({ messageError: vi.fn() }));

beforeEach(() => vi.clearAllMocks());

it('starts in Paris when the device takes too long, and only for callers that handle failures', async () => {
  const fail = (code: number) =>
    vi.spyOn(deviceLocation, 'getCurrentPosition').mockRejectedValue({ code, message: '' } as PositionError);
  const [onSuccess, onFailure] = [vi.fn(), vi.fn()];

  fail(TIMEOUT);
  geolocalisation(onSuccess);
  await vi.waitFor(() => expect(deviceLocation.getCurrentPosition).toHaveBeenCalledOnce());
  geolocalisation(onSuccess, onFailure);
  await vi.waitFor(() => expect(onSuccess).toHaveBeenCalledOnce());
  expect(onSuccess.mock.calls[0]![0].coords).toMatchObject({ latitude: 48.866667, longitude: 2.333333 });
  expect(messageError).toHaveBeenCalledOnce();
  expect(onFailure).not.toHaveBeenCalled();

  fail(PERMISSION_DENIED);
  geolocalisation(onSuccess, onFailure);
  await vi.waitFor(() => expect(onFailure).toHaveBeenCalledWith({ code: PERMISSION_DENIED, message: '' }));
  expect(onSuccess).toHaveBeenCalledOnce();
});

it('measures between map coordinates and named ones', () => {
  const paris = [2.333333, 48.866667];
  expect(getDistance(paris, { lat: 48.866667, lng: 2.333333 })).toBe(0);
  expect(getDistance(paris, { latitude: 49.866667, lon: 2.333333 })).toBeCloseTo(111_319.5, 0);
  expect(getDistance(paris, null)).toBeNull();
});

it.each([
  [0.4567, '457 m'],
  [0.999, '999 m'],
  [1, '1 km'],
  [1.56, '1 km'],
  [9.96, '10 km'],
  [12.7, '13 km'],
  [123, '120 km'],
  [0, undefined],
  [Number.NaN, undefined],
])('shows %d kilometres as %s', (kilometres, text) => expect(convertDistance(kilometres)).toBe(text));

it.each([
  [1999, 'à 1999 mètres'],
  [2000, 'à 2 km'],
  [999_999, 'à 1000 km'],
  [1_000_000, 'à plus de 1000 kilomètres'],
  [0, 'à 0 mètres'],
  [null, null],
])('shows %s metres as %s', (metres, text) => expect(convertLongLat(metres)).toBe(text));

it.each([
  [{ zipCode: '75001', city: 'Paris' }, '75001 Paris'],
  [{ number: '3', street: 'Rue A', zipCode: '75001', city: 'Paris' }, '3  Rue A, 75001 Paris'],
  [{ number: '3', streetType: 'rue', street: 'A' }, '3 rue A'],
  [{ number: null, streetType: null, street: 'Le Bourg', zipCode: '01300', city: null }, 'Le Bourg, 01300'],
  [{}, null],
])('writes the address %o', (address, text) => expect(getFullAddress(address)).toBe(text));

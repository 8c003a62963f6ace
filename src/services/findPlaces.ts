import type { Dispatch } from 'redux';
import { addressesActions } from '@core/addresses/addressesActions';
import { transformAddress, type AddressRecord, type Place } from '@core/addresses/place';
import { serialActions } from '@core/serial/serialActions';
import type { MapPoint } from '@/platform/map/types';
import { reverseLonLat } from '@/services/geolocation';

/**
 * The places at a point, nearest first; nothing when nobody could be asked.
 * The list of addresses then holds them and no other: what was typed before is not where the patient is.
 */
export const findPlaces = (
  dispatch: Dispatch,
  { longitude, latitude }: MapPoint,
): Promise<AddressRecord[] | undefined> =>
  new Promise((resolve) => {
    let places: AddressRecord[] | undefined;
    const search = {
      ...reverseLonLat(longitude, latitude),
      updateStore: false,
      onSuccess: (found: Place[]) => {
        places = found.map(transformAddress);
      },
    };
    const steps = [() => search, () => addressesActions.setItems(places ?? [])];
    dispatch({ ...serialActions.serial(steps, false), onSuccess: () => resolve(places) });
  });

/*
 * Finds places when the address server has failed. A search that includes municipalities tries the
 * platform's localities first and turns to the map service when they give nothing; other searches
 * and all reverse ones go straight to the map. The worker picks the search by the action's type,
 * puts the places or a failure under a type derived from it, and aborts the request when it is
 * cancelled.
 */
import { call, cancelled, put } from 'redux-saga/effects';
import { GET_LIST, REVERSE_ADDRESS_BACKUP, SEARCH_ADDRESS_BACKUP } from '../actions/actionTypes';
import { withDeadline } from '../rest/deadline';
import { toQueryText } from '../rest/query';
import type { AnyAction, AnyRecord } from '../types';
import type { RestLike, SpecialWatchers, Worker } from '../workers/types';
import type { Place } from './place';

/** The outside map service that answers when the address server does not. */
export interface MapGeocoder {
  /** The base address of its geocoding interface, version included. */
  url: string;
  accessToken: string;
}

interface BackupRequest {
  payload: AnyRecord;
  abortSignal: AbortSignal;
}

/** Places by the platform's own localities: municipalities only. */
export const searchAddressBackupViaAPI =
  (client: RestLike) =>
  async ({ abortSignal, type: _type, ...query }: AnyRecord): Promise<Place[]> => {
    // The kind and the signal are taken out of the query; the rest of the request goes along as
    // parameters.
    const answer = await client.runQueryCrud(
      GET_LIST,
      'pat-public/localities',
      query,
      undefined,
      undefined,
      abortSignal,
    );
    const items: AnyRecord[] = answer?.data?.items ?? [];
    // Cities are picked before the cut, so other localities do not use up the limit.
    return items
      .filter(({ type }) => String(type).toLowerCase() === 'city')
      .slice(0, query.limit ?? 20)
      .map((locality) => ({
        properties: {
          ...locality,
          // A place is chosen by its id.
          id: locality.id ?? locality.code,
          label: locality.name,
          postcode: locality.postCode,
          type: 'municipality',
          city: locality.name,
          citycode: locality.code,
        },
        geometry: locality.location,
      }));
  };

async function askMap(map: MapGeocoder, place: string, signal: AbortSignal) {
  // Throwing here makes the worker report a failure without a request.
  if (!map.url) throw new Error('No map service is set up.');
  const query = toQueryText({ country: 'fr', access_token: map.accessToken });
  const url = `${map.url}/mapbox.places/${place}.json?${query}`;
  // The body is read inside the callback, so the deadline's signal covers the reading as well as
  // the request.
  const { features } = await withDeadline(signal, async (deadline) =>
    (await fetch(url, { signal: deadline })).json(),
  );
  // `fetch` does not reject on an error status, so a refusal is recognised by its missing list.
  if (!Array.isArray(features)) throw new Error('The map service gave no list of places.');
  return features as AnyRecord[];
}

export const searchAddressBackupViaMapbox =
  (map: MapGeocoder) =>
  async ({ query, abortSignal }: { query: string; abortSignal: AbortSignal }): Promise<Place[]> => {
    // Encoding keeps a slash or a question mark in the text from changing the path.
    const features = await askMap(map, encodeURIComponent(query), abortSignal);
    // Without a postcode the coordinates take its place, as in "[4.8, 45.7]". Each result counts
    // as a street, whatever the map calls it.
    return features.map((feature) => ({
      ...feature,
      properties: {
        ...feature.properties,
        label: feature.place_name,
        name: feature.place_name,
        city: feature.place_name,
        postcode: feature.postcode ?? `[${feature.geometry?.coordinates?.join(', ')}]`,
        id: feature.id,
        type: 'street',
      },
    }));
  };

export const searchAddressBackup =
  (client: RestLike, map: MapGeocoder) =>
  async ({ payload, abortSignal }: BackupRequest): Promise<Place[]> => {
    // The map search reads the text as `query`, while the action carries it as `q`.
    const request = { ...payload, query: payload.q, abortSignal };
    // Holds for a text that names several kinds and for a list of kinds alike.
    if (payload.type?.includes('municipality')) {
      // A failure of the platform becomes an empty list, so the map still gets its turn.
      const places = await searchAddressBackupViaAPI(client)(request).catch(() => []);
      if (places.length > 0) return places;
    }
    return searchAddressBackupViaMapbox(map)(request);
  };

export const reverseAddressBackupViaMapbox =
  (map: MapGeocoder) =>
  async ({
    location: { long, lat },
    abortSignal,
  }: {
    location: AnyRecord;
    abortSignal: AbortSignal;
  }): Promise<Place[]> => {
    // The map expects the longitude first, as in "4.8,45.7".
    const features = await askMap(map, `${long},${lat}`, abortSignal);
    return features.map((feature) => ({
      ...feature,
      properties: { ...feature.properties, label: feature.place_name, id: feature.id, type: 'street' },
    }));
  };

/**
 * Takes a client it does not need, so that both searches share one signature and fit the table
 * below.
 */
export const reverseAddressBackup =
  (_client: RestLike, map: MapGeocoder) =>
  ({ payload: { long, lat }, abortSignal }: BackupRequest): Promise<Place[]> =>
    reverseAddressBackupViaMapbox(map)({ location: { long, lat }, abortSignal });

const searches: Record<string, typeof searchAddressBackup> = {
  [SEARCH_ADDRESS_BACKUP]: searchAddressBackup,
  [REVERSE_ADDRESS_BACKUP]: reverseAddressBackup,
};

/** The worker that answers the address searches which the address server has failed. */
export const addressBackup = (map: MapGeocoder) =>
  function* (client: RestLike, action: AnyAction): Worker {
    const search = searches[action.type];
    // Any other action type ends the worker without putting anything.
    if (!search) return;
    // Each run has its own controller, so a cancellation stops only the request of that run.
    const abort = new AbortController();
    try {
      const request: BackupRequest = { payload: action.payload, abortSignal: abort.signal };
      const places: Place[] = yield call(search(client, map), request);
      // The result types are built from the action's own type, as in
      // `SEARCH_ADDRESS_BACKUP_SUCCESS`; renaming the constant's value renames them too.
      yield put({ type: `${action.type}_SUCCESS`, payload: places, query: {} });
    } catch {
      // Every cause ends in the same bare failure: a missing map address, a network error or an
      // answer without places.
      yield put({ type: `${action.type}_FAILED` });
    } finally {
      // Cancelling a saga does not stop a promise it waits for, so the request has to be aborted
      // here. After a normal end `cancelled()` gives false and nothing is aborted.
      if (yield cancelled()) abort.abort();
    }
  };

/**
 * One worker can serve both types because it reads the type of each action to choose its search.
 */
export function addressWatchers(map: MapGeocoder): SpecialWatchers {
  const worker = addressBackup(map);
  return {
    [SEARCH_ADDRESS_BACKUP]: { kind: 'latest', worker },
    [REVERSE_ADDRESS_BACKUP]: { kind: 'latest', worker },
  };
}

/*
 * Answers address requests with a list of places. A search asks once for each kind, merges the
 * answers by id, drops weak matches and sorts by score; unless it is light, municipalities then
 * get their postcode and short name from a table and the platform, and a city-wide postcode is
 * applied last. A reverse search passes the server's places on unchanged.
 */
import type { AnyRecord } from '../types';
import type { RestRequest, RunQuery } from '../workers/types';
import { mapSEOandGovernmentLocalities } from './localities/postcodePairs';
import type { Place } from './place';
import { searchLocality } from './searchLocality';

const isMunicipality = ({ properties }: Place) => properties.type === 'municipality';

const withProperties = (place: Place, properties: AnyRecord): Place => ({
  ...place,
  properties: { ...place.properties, ...properties },
});

/** Of several postcodes the smallest of the municipality's own department holds. */
function mainPostcode({ postCodes, departmentCode }: AnyRecord): string | undefined {
  // Postcodes may come as numbers, and the department test below needs text.
  const all: string[] = (postCodes ?? []).map(String);
  // With fewer than two there is nothing to choose, and the caller falls back to the postcode the
  // place already has.
  if (all.length < 2) return undefined;
  const own = departmentCode ? all.filter((postcode) => postcode.startsWith(departmentCode)) : [];
  // Compares by number but returns the text, so a leading zero survives: of 01500 and 01200 it
  // gives "01200". If none belongs to the department, all of them compete.
  return (own.length > 0 ? own : all).reduce((a, b) => (Number(b) < Number(a) ? b : a));
}

/** Gives municipalities the postcode and the short name under which the platform knows them. */
async function completeMunicipalities(askApi: RunQuery, places: Place[], signal?: AbortSignal) {
  // Municipalities without a code are left out of the question; if none remains, neither the table
  // nor the platform is needed.
  const cityCodes = places.filter(isMunicipality).flatMap(({ properties }) => properties.citycode ?? []);
  if (cityCodes.length === 0) return places;

  // The table is loaded on demand and side by side with the request. A failure of either one fails
  // the search.
  const [{ inseePostcodes }, answer] = await Promise.all([
    import('./localities/inseePostcodes'),
    askApi('GET_LIST', 'pat-public/localities', { cityCodes }, undefined, undefined, signal),
  ]);
  const items: AnyRecord[] = answer?.data?.items ?? [];
  const localities = new Map(items.map((locality) => [locality.code, locality]));

  // The table comes first, then the platform's main postcode, then the place's own. The short name
  // is always taken from the platform, even when that leaves it undefined.
  return places.map((place) => {
    if (!isMunicipality(place)) return place;
    const { citycode = '', postcode } = place.properties;
    const locality = localities.get(citycode) ?? {};
    return withProperties(place, {
      postcode: inseePostcodes[citycode] ?? mainPostcode(locality) ?? postcode,
      shortName: locality.shortName,
    });
  });
}

/** Cities divided into arrondissements are shown and searched under their city-wide postcode. */
function withCityWidePostcode(place: Place): Place {
  const { postcode, shortName } = place.properties;
  const [cityWide, official] = mapSEOandGovernmentLocalities(`${postcode}-${shortName}`);
  // The pair holds keys such as `75000-PARIS`, of which the part before the hyphen is the
  // postcode. Equal keys mean there is nothing to replace.
  return cityWide === official ? place : withProperties(place, { postcode: cityWide.split('-')[0] });
}

/**
 * Searches the places of one or several kinds.
 * `askServer` is the request function of the address server, `askApi` the one of the platform.
 */
export async function searchAddresses(
  askServer: RunQuery,
  askApi: RunQuery,
  { type, resource, payload = {}, signal }: RestRequest,
): Promise<{ data: Place[] }> {
  if (!payload.q) return { data: [] };
  // These two flags steer the steps below and are not sent to the server.
  const { skipFilter, isLight, ...record } = payload;
  const kinds: string[] = Array.isArray(payload.type) ? payload.type : [payload.type ?? ''];

  // The kinds are asked in parallel, and the answers keep the order of the kinds. One rejected
  // request rejects the search as a whole.
  const answers = await Promise.all(
    kinds.map((kind) =>
      kind === 'region+department'
        ? searchLocality({ q: payload.q })
        : askServer(type, resource, { ...record, type: kind }, undefined, undefined, signal),
    ),
  );
  // A search aborted meanwhile ends here, before the platform is asked.
  if (signal?.aborted) return { data: [] };

  const byId = new Map<unknown, Place>();
  for (const answer of answers) {
    const features: Place[] | undefined = answer?.data?.features;
    if (!Array.isArray(features)) throw new Error('The address server gave no list of places.');
    for (const place of features) {
      // A place without an id is its own key and is never merged with another. Without a score it
      // counts as 0 and passes only with `skipFilter`.
      const { id = place, score = 0 } = place.properties;
      if ((skipFilter || score > 0.5) && !byId.has(id)) byId.set(id, place);
    }
  }
  // Sorting follows the merge, so a duplicate's higher score has no influence. Equal scores keep
  // the order in which they were found.
  const places = [...byId.values()].toSorted((a, b) => (b.properties.score ?? 0) - (a.properties.score ?? 0));
  if (isLight) return { data: places };
  // The order matters: the city-wide lookup builds its key from the postcode and the short name
  // that the completion has just set.
  return { data: (await completeMunicipalities(askApi, places, signal)).map(withCityWidePostcode) };
}

/** Finds the places at a position. */
export async function reverseAddresses(
  askServer: RunQuery,
  { type, resource, payload, signal }: RestRequest,
): Promise<{ data: Place[] }> {
  const answer = await askServer(type, resource, payload, undefined, undefined, signal);
  // Unlike the search, a missing list counts here as no places and not as an error.
  return { data: answer?.data?.features ?? [] };
}

import { decimal, digits, filled, nullable, optional, repeated, text } from './checks';
import { cities, distance, streets, type City, type Street } from './data/places';
import { plain } from './data/seeded';
import { found, listOf, page, type Routes } from './route';

interface Place {
  type: 'municipality' | 'street' | 'housenumber';
  city: City;
  street?: Street;
  housenumber?: string;
}

const nameOf = ({ city, street, housenumber }: Place) =>
  street ? `${housenumber ? `${housenumber} ` : ''}${street.name}` : city.name;

function feature(place: Place, score: number) {
  const { type, city, street, housenumber } = place;
  const { latitude, longitude } = street ?? city;
  const postcode = street?.postCode ?? (city.postCodes[0] as string);
  return {
    type: 'Feature',
    geometry: { type: 'Point', coordinates: [longitude, latitude] },
    properties: {
      id: street ? `${street.id}${housenumber ? `_${housenumber.padStart(5, '0')}` : ''}` : city.code,
      type,
      score,
      label: street ? `${nameOf(place)} ${postcode} ${city.name}` : city.name,
      name: nameOf(place),
      housenumber,
      street: type === 'housenumber' ? street?.name : undefined,
      postcode,
      city: city.name,
      citycode: city.code,
      context: city.departmentCode,
    },
  };
}

const collection = (features: unknown[]) => ({ type: 'FeatureCollection', version: 'draft', features });

/** The share of the typed words that a place answers; its own name in full counts a little more. */
function scoreOf(place: Place, words: string[]): number {
  const { city, street } = place;
  const own = [
    ...plain(nameOf(place)).split(' '),
    ...plain(city.name).split(' '),
    ...(street ? [street.postCode] : city.postCodes),
  ];
  const answered = words.filter((word) => own.some((one) => one.startsWith(word))).length / words.length;
  const isWhole = words.join(' ') === plain(nameOf(place));
  return Math.round((answered * 0.9 + (isWhole ? 0.07 : 0)) * 100) / 100;
}

const locality = (city: City) => ({
  type: 'CITY',
  name: city.name,
  shortName: city.shortName,
  code: city.code,
  departmentCode: city.departmentCode,
  postCode: city.postCodes[0],
  postCodes: city.postCodes,
  location: { type: 'Point', coordinates: [city.longitude, city.latitude] },
});

export const addressRoutes: Routes = {
  'GET address/search': {
    bare: true,
    query: listOf({ q: filled, type: optional(text), url: optional(text), autocomplete: optional(digits) }),
    answer({ query }) {
      const [, housenumber, streetText] =
        /^(\d{1,4}(?: ?(?:bis|ter))?)[ ,]+(\D.*)$/i.exec(query.q.trim()) ?? [];
      const words = plain(streetText ?? query.q)
        .split(' ')
        .filter(Boolean);
      const places: Place[] = [
        ...cities.map((city) => ({ type: 'municipality' as const, city })),
        ...streets.map((street) => ({
          type: housenumber ? ('housenumber' as const) : ('street' as const),
          city: street.city,
          street,
        })),
      ];
      const features = places
        .filter(
          ({ type }) =>
            !query.type || query.type === type || (query.type === 'street' && type === 'housenumber'),
        )
        .map((place) => ({ place, score: words.length > 0 ? scoreOf(place, words) : 0 }))
        .filter(({ score }) => score > 0.4)
        .toSorted((a, b) => b.score - a.score)
        .slice(0, Number(query.limit ?? 5))
        .map(({ place, score }) =>
          feature(place.type === 'housenumber' ? { ...place, housenumber } : place, score),
        );
      return collection(features);
    },
  },
  'GET address/reverse': {
    bare: true,
    query: { long: decimal, lat: decimal, type: optional(text) },
    answer({ query }) {
      const here = { latitude: Number(query.lat), longitude: Number(query.long) };
      const [street] = streets.toSorted((a, b) => distance(a, here) - distance(b, here));
      return collection(street ? [feature({ type: 'street', city: street.city, street }, 0.99)] : []);
    },
  },

  'GET pat-public/localities': {
    query: listOf({
      cityCodes: optional(repeated(filled)),
      q: optional(text),
      query: optional(text),
      type: nullable(repeated(text)),
      isLight: nullable(text),
      skipFilter: nullable(text),
      url: nullable(text),
    }),
    answer({ query }) {
      const words = plain(query.q ?? query.query ?? '');
      const codes = query.cityCodes && [query.cityCodes].flat();
      const wanted = cities.filter(
        (city) =>
          (!codes || codes.includes(city.code)) &&
          (plain(city.name).startsWith(words) ||
            city.postCodes.some((postCode) => postCode.startsWith(words))),
      );
      return page(wanted.map(locality), query);
    },
  },
  'GET pat-public/localities/:code': {
    answer({ params }) {
      const city = cities.find(({ code }) => code === params.code);
      return locality(found(city, 'this locality'));
    },
  },
};

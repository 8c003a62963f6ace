import { filled, nullable, oneOf, optional, repeated, text } from './checks';
import { plain } from './data/seeded';
import { centerSpeciality, type Directory } from './data/directory';
import { expertises, placeKinds, specialities } from './data/specialities';
import type { AnyRecord } from '../core/types';
import type { Routes } from './route';

const MOST_HITS = 12;
/** How many suggestions of a kind the list shows; places that one leaves free go to the next. */
const QUOTAS = { speciality: 5, expertise: 0, practitioner: 5, center: 2 };
type Kind = keyof typeof QUOTAS;

function entriesOf(kind: Kind, { practitioners, practices, centers }: Directory): AnyRecord[] {
  switch (kind) {
    case 'speciality':
      return [...specialities, ...Object.values(placeKinds)].map(({ id, code, name, shortName }) => ({
        id,
        code,
        name,
        shortName,
      }));
    case 'expertise':
      return expertises;
    case 'practitioner':
      return practitioners.flatMap(({ id, url, firstName, lastName, speciality }) => {
        const practice = practices.find((one) => one.practitioner.id === id && one.isDefault);
        if (practice?.isHidden) return [];
        const center = practice?.center;
        return {
          id,
          url,
          firstName,
          lastName,
          speciality: speciality.name,
          pictureS3Id: `portrait_${id}`,
          city: center?.city.name,
          center: { id: center?.id },
        };
      });
    case 'center':
      return centers
        .filter((center) => center.kind !== 'practice' && !center.parent)
        .map((center) => ({
          id: center.id,
          url: center.url,
          name: center.name,
          pictureS3Id: `place_${center.id}`,
          speciality: centerSpeciality(center).name,
          city: center.city.name,
          center: { id: center.id },
        }));
  }
}

/** Every word of the text must begin a word of the name; the part found is marked as the search service does. */
function highlight(value: string, words: string[]): string {
  return value
    .split(/(?<=[\s'’-])/)
    .map((part) => {
      const word = words.find((one) => plain(part).startsWith(one));
      return word ? `<em>${part.slice(0, word.length)}</em>${part.slice(word.length)}` : part;
    })
    .join('');
}

export const searchRoutes: Routes = {
  'GET _search': {
    bare: true,
    query: {
      q: optional(text),
      /** The connectivity check's own spelling. */
      query: optional(text),
      type: optional(repeated(oneOf(...Object.keys(QUOTAS)))),
      isDemo: nullable(text),
      userToken: optional(filled),
    },
    answer({ state, query }) {
      const words = plain(query.q ?? '')
        .split(' ')
        .filter(Boolean);
      return ([query.type ?? []].flat() as Kind[]).map((kind) => {
        const found = entriesOf(kind, state.directory).filter((entry) => {
          const names = plain(entry.name ?? `${entry.firstName} ${entry.lastName}`).split(' ');
          return words.length > 0 && words.every((word) => names.some((name) => name.startsWith(word)));
        });
        const hits = found.slice(0, MOST_HITS).map(({ id, ...entry }) => ({
          ...entry,
          objectID: id,
          objectType: kind,
          isDemo: false,
          _highlightResult: Object.fromEntries(
            ['name', 'firstName', 'lastName'].flatMap((key) =>
              entry[key] ? [[key, { value: highlight(entry[key], words) }]] : [],
            ),
          ),
        }));
        return {
          index: `sandbox_${kind}`,
          queryID: `sandbox_${plain(query.q ?? '')}`,
          balancedHits: QUOTAS[kind],
          hits,
        };
      });
    },
  },
};

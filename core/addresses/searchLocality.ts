import type { Place } from './place';

const loadIndex = () => import('./localities/regionIndex');

const maxPlaces = 5;

/** Searches the regions and departments, which the address server does not know as such. */
export async function searchLocality({ q }: { q: string }): Promise<{ data: { features: Place[] } }> {
  const { regionIndex, keyWeight } = await loadIndex();
  const found = regionIndex.search({
    $or: [
      { $and: [{ type: '=REGION' }, { name: q }] },
      { $and: [{ type: '=REGION' }, { shortName: q }] },
      { $and: [{ type: '=DEPARTMENT' }, { code: `=${q}` }] },
      { $and: [{ type: '=DEPARTMENT' }, { name: q }] },
      { $and: [{ type: '=DEPARTMENT' }, { shortName: q }] },
    ],
  });

  // Fuse multiplies the scores of all alternatives that a record met, so two poor matches would beat a perfect one.
  // This takes the exact type's part out again and gives the geometric mean of the rest.
  const relevance = ({ score = 1, matches = [] }: (typeof found)[number]) => {
    const exponent = keyWeight * matches.filter(({ key }) => key === 'type').length;
    return 1 - (score / Number.EPSILON ** exponent) ** (1 / exponent);
  };

  const features = found
    .map((result) => ({ item: result.item, score: relevance(result) }))
    .toSorted((a, b) => b.score - a.score)
    .slice(0, maxPlaces)
    // The city stands for the department of Paris.
    .filter(({ item }) => !(item.type === 'DEPARTMENT' && item.shortName === 'PARIS'))
    .map(({ item, score }): Place => {
      const properties = {
        ...item,
        score,
        id: `${item.code}-${item.shortName}`,
        city: item.name,
        label: item.name,
        type: item.type.toLowerCase(),
        postcode: item.code,
      };
      return { ...item, properties };
    });
  return { data: { features } };
}

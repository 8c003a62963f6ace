/** The cities divided into arrondissements: the city-wide form, then the official form of the first arrondissement. */
const postcodePairs: readonly [cityWide: string, official: string][] = [
  ['13000-MARSEILLE', '13001-MARSEILLE'],
  ['69000-LYON', '69001-LYON'],
  ['75000-PARIS', '75001-PARIS'],
];

/** Both forms of a key such as "75000-PARIS". Any other city has one form only, which comes twice. */
export function mapSEOandGovernmentLocalities(key: string): readonly [cityWide: string, official: string] {
  return postcodePairs.find((pair) => pair.includes(key)) ?? [key, key];
}

import type { AnyRecord, Id } from '@core/types';
import type { RootState } from '@/store/types';

export interface LocalityRecord {
  code?: Id;
  shortName?: string;
  departmentCode?: string;
  postCodes?: Id[];
}

/** The place that the search was opened with, else the one chosen last, else the one found last. */
export const searchedPlace = (
  { addresses, mainSearch }: RootState,
  city?: AnyRecord | false,
): AnyRecord | undefined =>
  city || addresses.item || addresses.items[0] || mainSearch.location.item || undefined;

function mainPostcode({ departmentCode = '', postCodes = [] }: LocalityRecord): string | undefined {
  const all = postCodes.map(String).toSorted();
  // Corsican postcodes begin with 20, whichever the department.
  return all.find((postCode) => postCode.startsWith(departmentCode)) ?? all[0];
}

/** What tells the platform where to search: a town by its name and main postcode, anything else by its position. */
export function searchLocation(place: AnyRecord = {}, locality: LocalityRecord = {}): AnyRecord {
  const { shortName } = locality;
  const zipCode = mainPostcode(locality);
  if (shortName && zipCode) return { shortName, zipCode, label: `${shortName} (${zipCode})` };
  return place.shortName && place.zipCode ? place : { ...place, type: 'street' };
}

/** "à Le Havre" is "au Havre", and "à Les Ulis" is "aux Ulis". */
export const contractArticle = (text: string): string =>
  text.replace(/ à Le(s?) /, (_, plural: string) => (plural ? ' aux ' : ' au '));

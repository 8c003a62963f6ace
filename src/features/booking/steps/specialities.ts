import type { SpecialityRecord } from '@/models/records';
import { stringNormalizer } from '@/services/strings';

/** The specialities whose name holds the typed text, whatever its accents and capitals. */
export const findSpecialities = (
  specialities: readonly SpecialityRecord[],
  search: string,
): SpecialityRecord[] =>
  specialities.filter(({ name = '' }) => stringNormalizer(name).includes(stringNormalizer(search)));

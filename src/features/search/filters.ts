import { stringifyDate } from '@/services/dates';
import { t } from '@/services/translation';
import type { FilterChoice, FilterSelection } from '@/store/slices/global';
import type { SearchFilters } from '@/store/slices/mainSearch';
import { DATE_CHOICE, THIRD_PARTY } from './filterTables';

export type FilterKind = 'tlc' | 'availabilities' | 'honorary' | 'patient' | 'language';

/** The main search stores keys, the practitioner search whole rows: both are read as the key. */
export const keyOf = (choice: string | FilterChoice): string =>
  typeof choice === 'string' ? choice : choice.key;

/** The chosen fees as a list of keys, in whatever form they are stored. */
export function feesOf(honorary: FilterSelection['honorary']): string[] {
  if (Array.isArray(honorary)) return honorary;
  const key = keyOf(honorary);
  return key === '' || key === 'ALL' ? [] : [key];
}

export const dateChoice = (date: Date): FilterChoice => ({
  label: t('filterDate'),
  key: DATE_CHOICE,
  date,
});

/** The chosen filters as the platform's search takes them. */
export function getFilters(choices: FilterSelection): SearchFilters {
  const { tlc, availabilities, patient, honorary, language, thirdPartyFilter } = choices;
  const [fee = 'ALL', ...otherFees] = feesOf(honorary);
  const date = typeof availabilities === 'object' && keyOf(availabilities) === DATE_CHOICE;
  return {
    consultationModeFilter: keyOf(tlc),
    ...(date && {
      'availabilityFilter.value': stringifyDate(availabilities.date, { format: 'YYYY-MM-DD' }),
    }),
    'availabilityFilter.type': keyOf(availabilities),
    newPatientFilter: keyOf(patient),
    extraFeeFilter: otherFees.length > 0 ? 'ALL' : fee,
    languageFilters: language.map(keyOf),
    thirdPartyFilter,
  };
}

/** Adds the key, or takes it out when it was there. */
const toggled = <Row>(list: Row[], key: Row): Row[] =>
  list.includes(key) ? list.filter((other) => other !== key) : [...list, key];

/** What a tap on a choice changes. */
export function selectChoice(
  choices: FilterSelection,
  kind: FilterKind,
  key: string | FilterChoice,
): Partial<FilterSelection> {
  switch (kind) {
    case 'honorary':
      return key === THIRD_PARTY
        ? { thirdPartyFilter: choices.thirdPartyFilter === 'ALLOW' ? null : 'ALLOW' }
        : { honorary: toggled(feesOf(choices.honorary), keyOf(key)) };
    case 'language':
      return { language: toggled(choices.language, key) };
    default:
      return { [kind]: key };
  }
}

/** The practitioner search writes "All", too. */
const isChosen = (value: string) => value !== '' && value.toUpperCase() !== 'ALL';

/** How many kinds of filters narrow the results. A date and its kind are one. */
export function countFilters(choices: FilterSelection): number {
  const filters = getFilters(choices);
  const single = [
    filters.consultationModeFilter,
    filters['availabilityFilter.type'],
    filters.newPatientFilter,
    filters.extraFeeFilter,
  ].filter(isChosen);
  return (
    single.length + Number(filters.languageFilters.length > 0) + Number(filters.thirdPartyFilter !== null)
  );
}

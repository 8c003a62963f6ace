import { stringifyDate } from '@/services/dates';
import { t, type TextKey } from '@/services/translation';
import type { FilterChoice, FilterSelection } from '@/store/slices/global';
import type { SearchFilters } from '@/store/slices/mainSearch';
import { DATE_CHOICE, languageChoice, languagesList } from '../filterTables';

/** The filters of this search: one row each, and several languages. */
export type FilterType = 'availabilities' | 'tlc' | 'patient' | 'honorary' | 'language';
export type Choices = Pick<FilterSelection, FilterType>;

interface FilterInputRow {
  type: FilterType;
  placeholder: string;
  values: FilterChoice[];
}

const row = (key: string, label: TextKey): FilterChoice => ({ key, label: t(label) });

export const filterInputs: FilterInputRow[] = [
  {
    type: 'availabilities',
    placeholder: t('availabilitiesFilter'),
    values: [
      row('All', 'filterAll'),
      row('TODAY', 'filterToday'),
      row('THREE_DAY', 'filter3days'),
      row(DATE_CHOICE, 'filterDate'),
    ],
  },
  {
    type: 'tlc',
    placeholder: t('tlcFilter'),
    values: [
      row('PHYSICAL', 'filterTypePhysical'),
      row('TLC', 'filterTypeTlc'),
      { key: 'ALL', label: `${t('filterTypeAll')} ${t('appointments')}` },
    ],
  },
  {
    type: 'patient',
    placeholder: t('PATIENTEL'),
    values: [row('ALLOW', 'filterPatientAcceptNewPatients'), row('ALL', 'filterTypeAllPrat')],
  },
  {
    type: 'honorary',
    placeholder: t('HONORARY'),
    values: [
      row('DISALLOW', 'filterHonoraryWithoutExceeding'),
      row('ALLOW', 'filterHonoraryWithExceeding'),
      row('ALL', 'ALL_HONORARY'),
    ],
  },
  { type: 'language', placeholder: t('LANGUAGES'), values: [languageChoice('fr'), ...languagesList] },
];

export const noChoices: Choices = { tlc: '', availabilities: '', patient: '', honorary: '', language: [] };

/** The chosen row; an empty text stands for none. */
export const rowOf = (choice: Choices[FilterType] | string): FilterChoice | undefined =>
  typeof choice === 'object' && 'key' in choice ? choice : undefined;

export const countChoices = ({ tlc, availabilities, patient, honorary, language }: Choices): number =>
  [tlc, availabilities, patient, honorary].filter(rowOf).length + Number(language.length > 0);

/** What was chosen, as the platform's search takes it. */
export function toSearchFilters(choices: Choices): Partial<SearchFilters> {
  const day = rowOf(choices.availabilities);
  return {
    consultationModeFilter: rowOf(choices.tlc)?.key,
    'availabilityFilter.type': day?.key,
    ...(day?.key === DATE_CHOICE && {
      'availabilityFilter.value': stringifyDate(day.date, { format: 'YYYY-MM-DD' }),
    }),
    newPatientFilter: rowOf(choices.patient)?.key,
    extraFeeFilter: rowOf(choices.honorary)?.key,
    languageFilters: choices.language.flatMap((language) => rowOf(language)?.key ?? []),
  };
}

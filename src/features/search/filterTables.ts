import { t } from '@/services/translation';
import type { FilterChoice } from '@/store/slices/global';

/** The row that stands for a picked date, whichever sheet it was picked in. */
export const DATE_CHOICE = 'BEFORE_SPECIFIC_DATE';
/** Among the fees, but stored and sent apart from them. */
export const THIRD_PARTY = 'MAKE_THIRD_PARTY_PAYER';

const materialIcon = (name: string) => ({ type: 'MaterialIcons', name, size: 18 });

export const consultationTypeWithIcon: FilterChoice[] = [
  { key: 'TLC', label: t('IN_VIDEO'), icon: materialIcon('videocam') },
  { key: 'PHYSICAL', label: t('IN_OFFICE'), icon: materialIcon('home') },
];

export const newAvailabilitiesValues: FilterChoice[] = [
  { key: 'TODAY', label: t('filterToday') },
  { key: 'THREE_DAY', label: t('filter3days') },
  { key: DATE_CHOICE, label: t('BEFORE') },
];

export const acceptNewPatient: [FilterChoice, FilterChoice] = [
  { key: 'ALLOW', label: t('OPEN_FOR__NEW_PATIENT') },
  { key: 'ALL', label: t('filterTypeAllPrat') },
];

export const honoraryList: FilterChoice[] = [
  { key: 'DISALLOW', label: t('filterHonoraryWithoutExceeding') },
  { key: 'ALLOW', label: t('filterHonoraryWithExceeding') },
  { key: THIRD_PARTY, label: t('MAKE_THIRD_PARTY_PAYER') },
];

/** As the platform writes them: "jp" and "rc" are codes of its own. */
export const languages =
  'pt de en ar bn zh da es hi hu it jp nl no pl ro ru sv tr id ko vi bg hy he ht rc el'.split(' ');

export const languageChoice = (code: string): FilterChoice => ({ key: code, label: t(`language_${code}`) });

export const languagesList = languages.map(languageChoice);

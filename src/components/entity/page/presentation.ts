import { plainText } from '@/forms/inputs/html';
import type { PublicInformationRecord } from '@/models/PublicInformation';
import { stringifyDate } from '@/services/dates';
import { stringUpperCaseFirst } from '@/services/strings';
import { t } from '@/services/translation';
import { isoLanguageNames } from './isoLanguageNames';
import { webAddress } from './webAddress';

type Curriculum = NonNullable<PublicInformationRecord['curriculums']>[number];

const languageName = (code: string) => stringUpperCaseFirst(isoLanguageNames[code] ?? code);

function curriculumText({ degree, graduationDate }: Curriculum): string {
  const year = stringifyDate(graduationDate, { format: 'YYYY' });
  return [degree, /^\d{4}$/.test(year) && year].filter(Boolean).join(' - ');
}

/** What a practice says of itself, as its page shows it. */
export function presentationOf(infos?: PublicInformationRecord | null) {
  const { officeDescription, externalLink, spokenLanguages, curriculums, officeInformation } = infos ?? {};
  const description = plainText(officeDescription ?? '').trim();
  const website = webAddress(externalLink);
  const languages = (spokenLanguages ?? []).map(languageName);
  const curriculum = (curriculums ?? []).map(curriculumText).filter(Boolean);
  const openingHours = Object.entries(officeInformation?.openingSchedules ?? {})
    .filter(([, day]) => day?.isActive)
    .map(([day, { schedules }]) => ({
      day: t(day.toLowerCase()),
      // A line may end between two ranges, not within one.
      hours: (schedules ?? [])
        .filter(({ startTime, endTime }) => startTime && endTime)
        .map(({ startTime, endTime }) => `${startTime}\u00a0-\u00a0${endTime}`)
        .join(' / '),
    }));
  const phoneNumber = officeInformation?.phoneNumber?.trim();
  return {
    description,
    website,
    languages,
    curriculum,
    openingHours,
    phoneNumber,
    hasInformation: Boolean(description || website || languages.length > 0 || curriculum.length > 0),
    hasContact: openingHours.length > 0 || Boolean(phoneNumber),
  };
}

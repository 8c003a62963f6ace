import { equalContent } from '@/forms/equalContent';
import { inputSexAsRadio } from '@/forms/presets';
import { dayjs, type DateInput } from '@/services/dates/dayjs';
import type { WrittenAddress } from '@/services/strings';
import type { AnyRecord, Id } from '@core/types';

/** A stored profile, as far as its form knows it. */
export interface ProfileFields {
  id?: Id;
  sex?: string;
  firstName?: string;
  lastName?: string;
  birthDate?: string;
  healthId?: string | null;
  address?: WrittenAddress | null;
  isCmu?: boolean;
  isAld?: boolean;
}

/** What the form holds: the sex is a choice of its tiles. */
export interface ProfileValues extends AnyRecord {
  sex?: { id: string };
  firstName?: string;
  lastName?: string;
  birthDate?: DateInput;
  healthId?: string | null;
  address?: WrittenAddress | null;
}

export const profileValuesOf = (profile: ProfileFields): ProfileValues => ({
  ...profile,
  sex: inputSexAsRadio.items?.find(({ id }: AnyRecord) => id === profile.sex) as ProfileValues['sex'],
});

/** The request that creates a profile, or saves the edited one. */
export function profileRequest(values: ProfileValues, edited?: ProfileFields | null): AnyRecord {
  const { sex, firstName, lastName, birthDate, healthId, address } = values;
  return {
    id: edited?.id ?? null,
    sex: sex?.id,
    // A phone's keyboard puts a blank after each word that it completes.
    firstName: firstName?.trim(),
    lastName: lastName?.trim(),
    birthDate: birthDate ? dayjs(birthDate).format('YYYY-MM-DD') : undefined,
    // An emptied number must reach the server; one that was never there need not.
    healthId: healthId?.trim().toUpperCase() || (edited ? '' : undefined),
    address: address ?? undefined,
    // No field edits these two: they stay as they are.
    isCmu: edited?.isCmu ?? false,
    isAld: edited?.isAld ?? false,
  };
}

/** A stored profile as the request that would save it. */
const storedRequest = (profile: ProfileFields) => profileRequest(profileValuesOf(profile), profile);

/**
 * The request that saves what was changed in the form, and nothing else: another tab or device may have saved the profile
 * since the form was opened, and the platform takes only whole ones. So the changes are laid over the `newest`.
 */
export function updateRequest(
  values: ProfileValues,
  opened: ProfileFields,
  newest: ProfileFields,
): AnyRecord {
  const before = storedRequest(opened);
  const typed = Object.entries(profileRequest(values, opened));
  const changes = typed.filter(([field, value]) => !equalContent(value, before[field]));
  return { ...storedRequest(newest), ...Object.fromEntries(changes) };
}

/** Whether a stored profile has all that was changed in the form. */
export const hasChanges = (stored: ProfileFields, values: ProfileValues, opened: ProfileFields): boolean =>
  equalContent(updateRequest(values, opened, stored), storedRequest(stored));

const comparable = ({ firstName, lastName, birthDate }: AnyRecord) =>
  [firstName, lastName, birthDate ? dayjs(birthDate).format('YYYY-MM-DD') : '']
    .map((field = '') => String(field).trim().toLowerCase())
    .join('/');

/** Whether a stored profile is the person whom a request names; the server takes nobody twice. */
export const isProfileOf = (profile: AnyRecord, request: AnyRecord): boolean =>
  comparable(profile) === comparable(request);

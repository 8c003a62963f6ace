import { navigation } from '@/navigation/navigation';
import { PATIENT_SHEET_MODAL } from '@/navigation/routes';
import { stringifyDate } from '@/services/dates';
import { ReduxStore } from '@/services/handles';
import { append } from '@/services/strings';
import { colors } from '@/theme/colors';
import { modelOf } from './BaseModel';
import type { AddressRecord } from './records';

interface PatientFields {
  id?: string;
  firstName?: string;
  lastName?: string;
  birthName?: string;
  birthDate?: string;
  mobilePhoneNumber?: string;
  phoneNumber?: string;
  email?: string;
  address?: AddressRecord;
  favoritePractitioners?: { practitionerId?: string }[];
  knownPractitioners?: { practitionerId?: string }[];
  /** Where the practice's file comes from: "PUBLIC", "PRO", "IMPORT" … */
  origin?: string;
  mergedPatientSourceId?: string;
}

/** Files from other systems hold two quotation marks where nothing was entered. */
const isFilled = (text?: string): boolean => !['', '""'].includes((text ?? '').trim());

/** A patient as a practice knows them. */
export class Patient extends modelOf<PatientFields>() {
  getFullName(): string {
    return append(this.firstName, this.lastName);
  }

  getBirthName(): string {
    return this.birthName ?? '';
  }

  getBirthDate(): string {
    return stringifyDate(this.birthDate, { simple: true });
  }

  getBirthInfos(): string {
    return append(this.getBirthName(), this.getBirthDate(), { separator: ' - ' });
  }

  getPhoneNumber(): string | null {
    return this.mobilePhoneNumber === undefined ? (this.phoneNumber ?? '') : this.mobilePhoneNumber;
  }

  getEmail(): string | false {
    return this.email ?? false;
  }

  getFavoritePractitioners() {
    return this.favoritePractitioners ?? [];
  }

  isFavoritePractitioner(practitionerId: string): boolean {
    return (this.knownPractitioners ?? []).some((known) => known.practitionerId === practitionerId);
  }

  getGpsPosition(): AddressRecord['location'] | false {
    const location = this.address?.location;
    return location?.x && location.y ? location : false;
  }

  hasMobile(): boolean {
    return isFilled(this.mobilePhoneNumber);
  }

  hasEmail(): boolean {
    return isFilled(this.email);
  }

  canBeWarned(): boolean {
    return this.hasEmail() || this.hasMobile();
  }

  /** The colour of the account's profile that the patient is. */
  getColor(profileId?: string): string {
    const profile = ReduxStore.current?.getState().users.item?.getUserProfileById(profileId);
    return profile ? profile.getColor() : colors.primary;
  }

  navigate({ callback }: { callback?: (saved: unknown) => void } = {}): void {
    navigation.navigate(PATIENT_SHEET_MODAL, {
      patientId: this.id,
      onSave: (saved: unknown) => callback?.(saved),
    });
  }
}

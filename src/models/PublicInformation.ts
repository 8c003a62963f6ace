import { t } from '@/services/translation';
import { modelOf } from './BaseModel';
import type { AddressRecord } from './records';

interface Picture {
  s3Id?: string;
}

export interface Expertise {
  id?: string;
  name?: string;
  synonyms?: { id?: string }[];
}

export interface OfficeInformation {
  phoneNumber?: string;
  /** By the platform's names of the weekdays. */
  openingSchedules?: Record<
    string,
    { isActive?: boolean; schedules?: { startTime: string; endTime: string }[] }
  >;
  officeAccessibility?: {
    digitalCode?: string;
    interphone?: string;
    parkingCode?: string;
    floor?: string;
    hasElevatorAccess?: boolean;
    hasHandicapAccess?: boolean;
    meansOfTransport?: string;
  };
}

export interface PublicInformationRecord {
  mainPicture?: Picture;
  pictures?: Picture[];
  expertises?: Expertise[];
  address?: AddressRecord;
  officeInformation?: OfficeInformation;
  officeDescription?: string;
  externalLink?: string;
  spokenLanguages?: string[];
  curriculums?: { degree?: string; graduationDate?: string }[];
  paymentMethods?: string[];
  refundMethods?: string[];
  /** The fee agreements with the health insurance. */
  conventionSectors?: string[];
  pricing?: { label?: string; type?: string; price?: number; minPrice?: number; maxPrice?: number }[];
}

/** What the public page of a practitioner or a centre shows. */
export class PublicInformation extends modelOf<PublicInformationRecord>() {
  getSector(): string | false {
    const sector = this.conventionSectors?.[0];
    return (sector && t(sector)) || false;
  }
}

import { serialActions } from '@core/serial/serialActions';
import type { RequestFailure } from '@core/types';
import { getEnv } from '@/config/getEnv';
import { isNowBetweenUtcDates } from '@/services/dates';
import { ReduxStore } from '@/services/handles';
import { modelOf } from './BaseModel';
import { AppConstants } from './constants/appConstants';
import { practitionerActions } from './operations/practitionerSide';

interface AgendaSettingsFields {
  /** The practitioner or the centre is a client of the platform. */
  clientNorvelle?: boolean;
  isVisibleOnline?: boolean;
  isOnlineAppointment?: boolean;
  isTeleconsultation?: boolean;
  /** The window of immediate teleconsultations. */
  teleconsultationAvailabilityStartTime?: string;
  teleconsultationAvailabilityEndTime?: string;
  /** "CENTER" when the practitioner takes known patients only. */
  teleconsultationPatientLimitation?: string;
  teleconsultationUserId?: string;
  /** In euros. */
  maxTeleconsultationPrice?: number;
  timeZone?: string;
  agendaDisplaySettings?: { displayDays?: string[]; displayStartTime?: string; displayEndTime?: string };
  firstPhysicalFreeTimeslot?: string;
  firstTeleconsultationFreeTimeslot?: string;
}

const WEEK = ['MONDAY', 'TUESDAY', 'WEDNESDAY', 'THURSDAY', 'FRIDAY', 'SATURDAY', 'SUNDAY'];

/** What a practitioner lets patients book at a centre, and at which price. */
export class AgendaSettings extends modelOf<AgendaSettingsFields>() {
  /** Whether the practitioner takes immediate teleconsultations now. */
  isPratAvailableForTlc(): boolean {
    const {
      isTeleconsultation,
      teleconsultationAvailabilityStartTime: start,
      teleconsultationAvailabilityEndTime: end,
    } = this;
    return Boolean(isTeleconsultation && start && end && isNowBetweenUtcDates(start, end));
  }

  /** A free teleconsultation has the price 0, so only an absent price gets the usual one. */
  getMaxTlcPrice(): number {
    return this.maxTeleconsultationPrice ?? 25;
  }

  getTimeZone(): string {
    return this.timeZone ?? getEnv('DEFAULT_TIMEZONE');
  }

  canBookOnlineAppointments(): boolean {
    return Boolean(this.isOnlineAppointment || this.isTeleconsultation);
  }

  // The practitioners' side

  getAgendaDisplayDays(): string[] {
    return this.agendaDisplaySettings?.displayDays ?? WEEK;
  }

  getAgendaStartAndEndHours(): { start: number; end: number } {
    const { displayStartTime = '01', displayEndTime = '23' } = this.agendaDisplaySettings ?? {};
    return { start: parseInt(displayStartTime, 10) || 0, end: parseInt(displayEndTime, 10) || 23 };
  }

  getDisplaySettings(): [start: number, end: number] {
    const { displayStartTime = '08', displayEndTime = '20' } = this.agendaDisplaySettings ?? {};
    return [parseInt(displayStartTime, 10), parseInt(displayEndTime, 10)];
  }

  isTeleconsultationPratSameAsLoggedInUser(): boolean {
    const { teleconsultationUserId } = this;
    return (
      !teleconsultationUserId || teleconsultationUserId === ReduxStore.current?.getState().users.item?.id
    );
  }

  updateAvailability(
    teleconsultationAvailabilityStartTime: string,
    teleconsultationAvailabilityEndTime: string,
    limitation?: string,
    callbacks: { callbackSuccess?: () => void; callbackError?: (failure: RequestFailure) => void } = {},
  ): void {
    const settings = {
      ...this.json(),
      teleconsultationAvailabilityStartTime,
      teleconsultationAvailabilityEndTime,
      teleconsultationPatientLimitation: limitation || AppConstants.PATIENT_LIMITATION.PUBLIC,
    };
    const options = { chunkResource: 'teleconsultation-availability', onError: callbacks.callbackError };
    const steps = [
      () => practitionerActions.agendaSettings.updateOne(settings, options),
      () => void callbacks.callbackSuccess?.(),
    ];
    ReduxStore.current?.dispatch(serialActions.serial(steps));
  }
}

import type { Dayjs } from 'dayjs';
import { asyncActions } from '@core/serial/asyncActions';
import { serialActions } from '@core/serial/serialActions';
import type { AnyAction, AnyRecord, RequestFailure } from '@core/types';
import {
  dateCalculateRangeLength,
  formatTimeLabelDate,
  getMinutesBetweenTwoTimes,
  serverNow,
} from '@/services/dates';
import { toDate, toTimeZone, type MaybeDate } from '@/services/dates/dayjs';
import { ReduxStore } from '@/services/handles';
import { t } from '@/services/translation';
import { colors } from '@/theme/colors';
import { modelOf, type ModelSource } from './BaseModel';
import { CardHcd } from './CardHcd';
import type { ConsultationReasonRecord } from './ConsultationReason';
import { DataModelConstants } from './constants/dataModelConstants';
import { Document } from './Document';
import { appointmentGetOne } from './operations/appointments';
import { createPaymentAction } from './operations/payments';
import { appointmentUpdateOne, practitionerActions } from './operations/practitionerSide';
import { Patient } from './Patient';
import type { PaymentInformation, SubstituteRecord } from './records';

const {
  ABSENCE,
  BY_PRACTITIONER,
  CANCELLED,
  COMPLETED,
  DELETED,
  FINISHED,
  MISSED,
  NO_SHOW,
  OTHER,
  PAYED,
  PENDING,
  PHYSICAL,
  PI_DEMO,
  TELECONSULTATION,
  TO_CAPTURE,
  WAITING_PAYMENT,
  WAITING_STRIPE,
  WAITING_STRIPE_ERROR,
  WITHOUT_PAYMENT,
} = DataModelConstants;

interface AppointmentFields {
  id?: string;
  appointmentId?: string;
  /** "PHYSICAL", "TELECONSULTATION", "DIRECT_TELECONSULTATION" … */
  type?: string;
  /** "appointment" for the types that patients book, else the type. */
  selectedType?: string;
  isTeleconsultation?: boolean;
  startDate: Date;
  endDate: Date;
  appointmentStatus?: string | null;
  /** Of the record: "ACTIVE" or "DELETED". */
  status?: string;
  consultationReason?: ConsultationReasonRecord;
  consultationReasonId?: string;
  tlcConsultationReasonLabel?: string;
  videoSessionInformation?: { currentStatus?: string };
  paymentInformation?: PaymentInformation;
  substituteData?: SubstituteRecord;
  /** Set when the appointment was booked online. */
  profileId?: string;
  practitionerId?: string;
  centerId?: string;
  firstAppointmentDate?: string;
  arrivalDate?: string | null;
  cancelReason?: string | null;
  /** The practitioner's delay in minutes. */
  proDelay?: number;
  cardHcd: CardHcd;
  patient: Patient;
  documents?: Document[];
  /** With a practitioner whom the patient has marked. */
  fav?: boolean;
  /**
   * A change was asked for, and nobody knows whether it is made: the record wasn't read since, or so early that a slow
   * platform may still make it. The next reading takes the place of this.
   */
  unconfirmed?: 'unread' | 'early';
}

interface Label {
  text?: string;
  color?: string;
  textColor?: string;
}

type Dispatch = (action: AnyAction) => unknown;
type OnFailed = (failure: RequestFailure) => void;

const { label, txtWhite, secondary, lightOrange, darkOrange } = colors;
const toCharge = (text: string): Label => ({ text, color: secondary, textColor: txtWhite });
const disabled = (text: string): Label => ({ text, color: label.free.back, textColor: label.free.text });

const paymentLabels = new Map<string | undefined, Label>([
  [PAYED, { text: 'TLC_CHARGED', color: label.success.back, textColor: label.success.text }],
  [TO_CAPTURE, toCharge('TLC_CHARGE_PAYMENT_POSTERIOR')],
  [
    WAITING_STRIPE,
    { text: 'TLC_CHARGED_PROCEEDING', color: label.waiting.back, textColor: label.waiting.text },
  ],
  [WAITING_PAYMENT, toCharge('TLC_CHARGE_PAYMENT')],
  [MISSED, { text: 'TLC_CHARGE_MISSED', color: lightOrange, textColor: darkOrange }],
]);

const isOneOf = (value: unknown, ...values: string[]) => values.includes(value as string);
/** Nothing gives an invalid date, not 1970. */
const toDateValue = (date: MaybeDate): Date => toDate(date ?? NaN);

/** An appointment of the patient, or of a relative, with a practitioner. */
export class Appointments extends modelOf<AppointmentFields>() {
  constructor(record?: ModelSource) {
    super(record);
    this.convert();
  }

  private convert(): void {
    this.cardHcd = new CardHcd(this.cardHcd);
    this.patient = new Patient(this.patient);
    this.startDate = toDateValue(this.startDate);
    this.endDate = toDateValue(this.endDate);
    if (this.documents) this.documents = this.documents.map((document) => new Document(document));
    this.selectedType = isOneOf(this.type, TELECONSULTATION, PHYSICAL) ? 'appointment' : this.type;
  }

  /** The start as the clocks at the practitioner's show it. Named time zones are slow, so it is made when asked for. */
  get startDateInPraticianTimezone(): Dayjs {
    return toTimeZone(this.startDate, this.cardHcd.settings.getTimeZone());
  }

  get endDateInPraticianTimezone(): Dayjs {
    return toTimeZone(this.endDate, this.cardHcd.settings.getTimeZone());
  }

  isTlc(): boolean {
    return this.type === TELECONSULTATION || this.isTeleconsultation === true;
  }

  isLive(): boolean {
    const isFinished = this.videoSessionInformation?.currentStatus === FINISHED;
    return !isFinished && this.appointmentStatus !== COMPLETED;
  }

  /** Whether the patient may enter the teleconsultation. */
  isTLCSoon(): boolean {
    if (!this.isTlc() || !this.isLive()) return false;
    const minutes = dateCalculateRangeLength(serverNow(), this.startDate);
    return minutes > -60.5 && minutes <= 15.5;
  }

  isCancelled(): boolean {
    return this.appointmentStatus === CANCELLED || this.status === DELETED;
  }

  /** In whole minutes. */
  getDuration(): number {
    return getMinutesBetweenTwoTimes(this.startDate, this.endDate);
  }

  getConsultationReason(): string | false {
    if (isOneOf(this.type, ABSENCE, OTHER)) return false;
    return this.consultationReason?.name || this.tlcConsultationReasonLabel || '';
  }

  // The practitioners' side

  getColor(): string {
    return this.isCancelled() ? colors.red : (this.consultationReason?.color ?? colors.primary);
  }

  getConsultationType(): string {
    return t(this.consultationReason?.consultationType ?? PHYSICAL);
  }

  isNewPatient(): boolean {
    const { origin, mergedPatientSourceId } = this.patient;
    const isOwnPatient = isOneOf(origin, 'PUBLIC', 'PRO') && !mergedPatientSourceId;
    return isOwnPatient && toDateValue(this.firstAppointmentDate) > new Date(serverNow());
  }

  getLabelNewOrWeb(): string {
    if (!this.profileId) return this.isNewPatient() ? 'NEW' : '';
    return this.isNewPatient() ? 'N/@' : '@';
  }

  getMaxPrice(): number {
    return this.paymentInformation?.maxTeleconsultationPrice ?? 0;
  }

  isSubstitute(): boolean {
    return Object.keys(this.substituteData ?? {}).length > 0;
  }

  isAppointmentNoShow(): boolean {
    return this.appointmentStatus === NO_SHOW;
  }

  getAppointmentPaymentInfo() {
    const { payStatus, paymentAmount, maxTeleconsultationPrice } = this.paymentInformation ?? {};
    const isAppointmentPayed = isOneOf(payStatus, PAYED, WAITING_STRIPE, WAITING_STRIPE_ERROR);
    const isAppointmentPayedLater = this.isPaymentPosterior();
    return {
      isAppointmentPayed,
      isAppointmentPayedLater,
      isAppointmentBillProceeded: isAppointmentPayed || isAppointmentPayedLater,
      paymentAmount,
      maxTeleconsultationPrice,
    };
  }

  canBeCharged(): boolean {
    return isOneOf(this.paymentInformation?.payStatus, WAITING_PAYMENT, WITHOUT_PAYMENT, TO_CAPTURE);
  }

  isPaymentPosterior(): boolean {
    return this.paymentInformation?.payStatus === TO_CAPTURE;
  }

  isStillChargeable(): boolean {
    return toDateValue(this.paymentInformation?.expirationDate) > new Date(serverNow());
  }

  getTlcPaymentStatus(isProceedingPayed = false, withoutCharge = false): Label {
    const { payStatus, stripePaymentIntentId } = this.paymentInformation ?? {};
    if (stripePaymentIntentId === PI_DEMO) return disabled('TLC_CHARGE_PAYMENT_DISABLED');
    if (payStatus === TO_CAPTURE && !withoutCharge) {
      return this.isStillChargeable()
        ? toCharge('TLC_CHARGE_PAYMENT')
        : disabled('TLC_CHARGE_PAYMENT_EXPIRED');
    }
    const isPayed = isProceedingPayed && payStatus === WAITING_STRIPE;
    return paymentLabels.get(isPayed ? PAYED : payStatus) ?? {};
  }

  getStartTime() {
    return formatTimeLabelDate(this.startDate);
  }

  getEndTime() {
    return formatTimeLabelDate(this.endDate);
  }

  getInjectionType(): string | undefined {
    return this.consultationReason?.injectionType;
  }

  isVaccine(): boolean {
    return this.getInjectionType() !== undefined;
  }

  isVaccineCOVIDFirstInjection(): boolean {
    return this.getInjectionType() === 'FIRST';
  }

  isOver(): boolean {
    return this.endDate.getTime() < serverNow();
  }

  canWarnPatient(): boolean {
    return this.patient.canBeWarned();
  }

  private saveWith(dispatch: Dispatch, changes: AnyRecord): Promise<AnyRecord> {
    const action = practitionerActions.appointments.updateOne({ ...this.json(), ...changes });
    return asyncActions(dispatch, action);
  }

  async setNewStatus(
    dispatch: Dispatch,
    status: string | null | undefined,
    record: AnyRecord,
    { callbackSuccess }: { callbackSuccess?: (saved: AnyRecord) => void } = {},
  ): Promise<void> {
    const now = new Date(serverNow()).toISOString();
    const saved = await this.saveWith(dispatch, {
      ...record,
      appointmentStatus: status || null,
      consultationReasonId: record.consultationReason?.id,
      patientId: record.patient?.id,
      cancelReason: null,
      ...(status === PENDING && !record.arrivalDate && { arrivalDate: now }),
      ...(status === COMPLETED && { arrivalDate: null }),
      ...(status === NO_SHOW && { cancelDate: now, cancelReason: BY_PRACTITIONER }),
    });
    callbackSuccess?.(saved);
  }

  async toggleNoShow(
    dispatch: Dispatch,
    callbacks: {
      callbackLoading?: (isLoading: boolean) => void;
      callbackSuccess?: (saved: Appointments) => void;
    } = {},
  ): Promise<void> {
    callbacks.callbackLoading?.(true);
    this.appointmentStatus = this.isAppointmentNoShow() ? null : NO_SHOW;
    this._loadJson(await this.saveWith(dispatch, {}));
    this.convert();
    callbacks.callbackSuccess?.(this);
    callbacks.callbackLoading?.(false);
  }

  /** Takes the payment of a teleconsultation. */
  chargePayment(
    amountToCapture: number | null,
    onDone?: (appointment: Appointments) => void,
    onFailed?: OnFailed,
  ): void {
    if (amountToCapture === null) return;
    const appointmentId = (this.appointmentId ?? this.id)!;
    const steps = [
      () => createPaymentAction({ appointmentId, amountToCapture }, undefined, onFailed),
      () => appointmentGetOne(appointmentId),
      ({ appointments }: AnyRecord) => void onDone?.(appointments.item),
    ];
    ReduxStore.current?.dispatch(serialActions.serial(steps));
  }

  /** Puts the payment off. */
  chargePaymentLater(onDone?: (appointment: Appointments) => void): void {
    const steps = [
      () => appointmentGetOne(this.appointmentId ?? this.id),
      ({ appointments: { item } }: AnyRecord) => {
        const paymentInformation = { ...item.paymentInformation, payStatus: TO_CAPTURE };
        return appointmentUpdateOne({ ...item.json(), paymentInformation });
      },
      ({ appointments: { item } }: AnyRecord) => void setTimeout(() => onDone?.(item), 200),
    ];
    ReduxStore.current?.dispatch(serialActions.serial(steps));
  }
}

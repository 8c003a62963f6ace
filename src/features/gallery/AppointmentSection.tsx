/*
 * Shows the blocks about one appointment with made-up data: a teleconsultation to come, one that
 * is over with its payment, and instructions both filled, with a long text and markup, and as an
 * empty list.
 */
import {
  AppointmentItemInstructions,
  AppointmentItemTLCInfos,
  AppointmentItemTLCOver,
} from '@/components/appointments';
import { Appointments } from '@/models/Appointments';
import { dayjs } from '@/services/dates/dayjs';
import { LONG_TEXT } from './samples';
import { Section } from './Section';

/**
 * Counted from the moment the module loads, so that the sample lies a day ahead instead of on a
 * fixed date that passes.
 */
const appointment = new Appointments({
  type: 'TELECONSULTATION',
  startDate: dayjs().add(1, 'day').toISOString(),
});
/**
 * The amount paid, 25, differs from the maximum of 30, so the two can be told apart on the page.
 */
const payment = { maxTeleconsultationPrice: 30, paymentAmount: 25, payStatus: 'PAYED' };

/** The blocks of a page about one appointment that the app's own page does without. */
export const AppointmentSection = () => (
  <Section title="Page d’un rendez-vous">
    <AppointmentItemTLCInfos appointment={appointment} />
    <AppointmentItemTLCOver appointment={{ type: 'DIRECT_TELECONSULTATION' }} paymentInformation={payment} />
    <AppointmentItemInstructions
      consultationReason={{ name: 'Consultation de suivi' }}
      instructions={[LONG_TEXT, 'Apportez votre <b>carte Vitale</b>.']}
      publicInformation={{ paymentMethods: ['CB', 'CASH'], refundMethods: ['VITAL_CARD'] }}
    />
    <AppointmentItemInstructions instructions={[]} />
  </Section>
);

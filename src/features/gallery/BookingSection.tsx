/*
 * Shows cards of appointments, an unfinished booking, places of consultation and video sessions
 * with sample data. The samples are built once when the module loads, with dates relative to that
 * moment. Two pieces of state make the section react to presses: the chosen place, which the label
 * and the card share, and whether the unfinished booking is open. Nothing is booked or cancelled;
 * the handlers change this state only.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { UnfinishedBooking } from '@/components/booking/UnfinishedBooking';
import { DynamicAppointment } from '@/components/entity/card/DynamicAppointment';
import { SectionCard } from '@/components/entity/page/SectionCard';
import { SectionHcdCenter } from '@/components/entity/page/SectionHcdCenter';
import { SectionLabel } from '@/components/entity/page/SectionLabel';
import { TeleconsultationItem } from '@/components/teleconsultation/TeleconsultationItem';
import { CardHcd } from '@/models/CardHcd';
import { VideoSession } from '@/models/VideoSession';
import { dayjs } from '@/services/dates/dayjs';
import { getAvatarURL } from '@/services/pictures';
import { patients } from './samples';
import { Section } from './Section';

/**
 * Five past nine, local time: hour and minute both have one digit, which shows how the cards pad
 * them. `toISOString` then turns it into UTC.
 */
const tomorrow = dayjs().add(1, 'day').hour(9).minute(5).toISOString();
/**
 * Shared by both appointment cards, the full one and the one with an empty subtitle and first
 * name.
 */
const card = new CardHcd({
  type: 'PRACTITIONER',
  publicInformation: { mainPicture: { s3Id: 'portrait_2001' } },
});
/**
 * One centre with children and one without, so that both forms of an entry are seen.
 */
const centers = [
  { name: 'Hôpital de la Croix-Rousse', childCenters: [{ name: 'Cardiologie' }, { name: 'Urgences' }] },
  { name: 'Centre Bellecour' },
];
/**
 * The birth date is taken out of each entry and moved into `patient`; the rest goes to the session
 * as it is. The second entry has none, so its patient is shown without one. Both sessions were
 * created four minutes before the module loaded, which gives a short wait.
 */
const sessions = [
  { id: 'waiting', type: 'TELECONSULTATION', videoSessionStatus: 'PENDING', birthDate: '1990-03-02' },
  { id: 'running', type: 'DIRECT_TELECONSULTATION', videoSessionStatus: 'STARTED' },
].map(
  ({ birthDate, ...session }) =>
    new VideoSession({
      ...session,
      creationDate: dayjs().subtract(4, 'minute').toISOString(),
      consultationReasonLabel: 'Première consultation de suivi avec renouvellement d’ordonnance',
      patient: { firstName: 'Anne-Sophie', lastName: 'de La Rochefoucauld', birthDate },
    }),
);

/** What bookings, places and video sessions are shown with. */
export function BookingSection() {
  // Begins with the name of a child centre. Pressing an entry takes over its name, while
  // `onCenterPress` sets one fixed centre.
  const [place, setPlace] = useState('Cardiologie');
  // The toggle flips it, whereas cancelling and finalizing both just close it, after which the
  // toggle can open it again.
  const [isOpen, setOpen] = useState(true);
  return (
    <>
      <Section title="Rendez-vous">
        <DynamicAppointment
          title="Docteur Anne-Sophie de La Rochefoucauld"
          subtitle={{ label: 'Consultation de suivi', reasonType: 'TELECONSULTATION' }}
          reason="TELECONSULTATION"
          fav
          patient={patients[0]!}
          availability={{ startDateTime: tomorrow }}
          item={card}
        />
        <DynamicAppointment title="Docteur Martin" subtitle="" patient={{ firstName: '' }} item={card} />
        <View style={styles.edge}>
          <UnfinishedBooking
            pictureUri={getAvatarURL('portrait_2001')}
            reason="Consultation de suivi"
            start={tomorrow}
            isOpen={isOpen}
            onToggle={() => setOpen(!isOpen)}
            onCancel={() => setOpen(false)}
            onFinalize={() => setOpen(false)}
          />
        </View>
      </Section>
      <Section title="Lieux">
        <SectionLabel text="Les lieux de consultation" />
        <SectionHcdCenter text={place} />
        <SectionCard
          text={place}
          centers={centers}
          onCenterPress={() => setPlace('Centre Bellecour')}
          onPress={({ name }) => setPlace(name)}
        />
      </Section>
      <Section title="Téléconsultations en attente">
        {sessions.map((session) => (
          <TeleconsultationItem key={session.id} videoSession={session} />
        ))}
      </Section>
    </>
  );
}

/**
 * A box of fixed height for the unfinished booking: whatever reaches beyond 180 is cut off and
 * can't cover the cards around it.
 */
const styles = StyleSheet.create({ edge: { height: 180, overflow: 'hidden' } });

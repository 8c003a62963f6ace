import { StyleSheet, View } from 'react-native';
import { WalkAppointment } from '@/assets/illustrations/WalkAppointment';
import { WalkDocuments } from '@/assets/illustrations/WalkDocuments';
import { useAppSelector } from '@/hooks/store';
import { useAppState } from '@/hooks/useAppState';
import { navigation } from '@/navigation/navigation';
import { t } from '@/services/translation';
import { documentsLine, nextAppointmentLine } from './cardLines';
import { HomeCard, HomeTitle } from './HomeCard';
import { OnTint } from './OnTint';

// Made once: a card whose line changes doesn't draw them again.
const agendaPicture = (
  <OnTint>
    <WalkAppointment />
  </OnTint>
);
const documentsPicture = (
  <OnTint>
    <WalkDocuments />
  </OnTint>
);

function AgendaApplicationCard() {
  // Without a network no newer list moves the time on for who comes back.
  useAppState();
  const appointments = useAppSelector((state) => state.appointments.items);
  return (
    <HomeCard
      testID="ApplicationCard / RDV"
      picture={agendaPicture}
      title={t('appointments_list_title')}
      // "2 jours" stays together.
      text={nextAppointmentLine(appointments ?? []).replace(/(\d) /, '$1\u00a0')}
      style={styles.card}
      onPress={() => navigation.navigate('appointments')}
    />
  );
}

function DocumentApplicationCard() {
  const line = useAppSelector(({ documents }) => documentsLine(documents.items ?? [], documents.total));
  return (
    <HomeCard
      testID="ApplicationCard/Document"
      picture={documentsPicture}
      title={t('my_documents')}
      text={line}
      style={styles.card}
      onPress={() => navigation.navigate('documents')}
    />
  );
}

/** What a patient comes back for: the next appointment and the new documents. */
export const HomeAgendaAndAppointmentCards = () => (
  <>
    <HomeTitle>{t('HOME_CAROUSEL_MY_HEALTH')}</HomeTitle>
    <View style={styles.row}>
      <AgendaApplicationCard />
      <DocumentApplicationCard />
    </View>
  </>
);

const styles = StyleSheet.create({ row: { flexDirection: 'row', gap: 16 }, card: { flex: 1 } });

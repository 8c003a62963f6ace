import { StyleSheet, View } from 'react-native';
import { WalkAppointment } from '@/assets/illustrations/WalkAppointment';
import { EntityCardAppointment } from '@/components/appointments/EntityCardAppointment';
import { useAppSelector } from '@/hooks/store';
import { DataModelConstants } from '@/models/constants/dataModelConstants';
import { t } from '@/services/translation';
import { InfoCard } from './InfoCard';

/** The teleconsultations that the patient has booked. */
export function TeleconsultationList() {
  const appointments = useAppSelector((state) => state.appointments.items);
  const isLoggedIn = useAppSelector(({ users }) => users.item?.isLoggedIn() ?? false);
  const booked = appointments.filter(({ type }) => type === DataModelConstants.TELECONSULTATION);
  if (booked.length === 0)
    return isLoggedIn ? (
      <InfoCard text={t('NO_TLC_RDV')} image={<WalkAppointment width="100%" height="100%" />} />
    ) : null;
  return (
    <View style={styles.list}>
      {booked.map((appointment) => (
        <EntityCardAppointment key={appointment.id} appointment={appointment} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({ list: { gap: 10 } });

import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { Loading } from '@/components/atoms/Loading';
import { PanelScreen } from '@/components/organisms/PanelScreen';
import { useAppSelector } from '@/hooks/store';
import { AppConstants } from '@/models/constants/appConstants';
import { trackEvent } from '@/services/analytics';
import { colors } from '@/theme/colors';
import { AppointmentFlatList } from './AppointmentFlatList';
import { SwipeTabs } from './SwipeTabs';
import { PAGE_LENGTH } from './useFlatListAppointment';
import { useTabViewAppointments } from './useTabViewAppointments';

const { RDV, HISTORY } = AppConstants.APPOINTMENTS_DIRECTION;
const titles = ['À venir', 'Passés'];

const reportTab = (index: number) =>
  trackEvent(index === 0 ? 'PressFutureAppointmentTab' : 'PressPastAppointmentTab');

/** The patient's appointments: what comes, and what was. */
export function TabViewAppointments() {
  const upcoming = useAppSelector(({ appointments }) => appointments);
  const past = useAppSelector(({ appointmentsOld }) => appointmentsOld);
  const [isLoading, load] = useTabViewAppointments();
  useEffect(() => load(PAGE_LENGTH), [load]);
  return (
    <PanelScreen style={styles.panel}>
      {isLoading ? (
        <Loading size="large" color={colors.primary} />
      ) : (
        <SwipeTabs titles={titles} onChange={reportTab}>
          {[
            <AppointmentFlatList key={RDV} appointments={upcoming} type={RDV} />,
            <AppointmentFlatList key={HISTORY} appointments={past} type={HISTORY} />,
          ]}
        </SwipeTabs>
      )}
    </PanelScreen>
  );
}

const styles = StyleSheet.create({ panel: { paddingTop: 16 } });

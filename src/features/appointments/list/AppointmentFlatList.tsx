import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { CrudSliceState } from '@core/types';
import { Spinner } from '@/components/atoms/Spinner';
import { EntityCardAppointment } from '@/components/appointments/EntityCardAppointment';
import { FailedRead } from '@/components/molecules/FailedRead';
import { FlatList } from '@/components/molecules/FlatList';
import type { Appointments } from '@/models/Appointments';
import { colors } from '@/theme/colors';
import { EmptyAppointments } from './EmptyAppointments';
import { useFlatListAppointment } from './useFlatListAppointment';

interface AppointmentFlatListProps {
  /** The slice to show. */
  appointments: CrudSliceState<Appointments>;
  /** One of `APPOINTMENTS_DIRECTION`. */
  type: string;
}

/** Whether the platform has told what there is; later reloads don't put it in doubt, unless they fail. */
export function useIsKnown({ isLoading, error }: CrudSliceState): boolean {
  const [wasKnown, setWasKnown] = useState(false);
  const isKnown = isLoading ? wasKnown : !error;
  if (isKnown !== wasKnown) setWasKnown(isKnown);
  return isKnown;
}

/** The appointments of one tab. Without an answer nobody is told that there is none. */
export function AppointmentFlatList({ appointments, type }: AppointmentFlatListProps) {
  const [data, count, loadMore, refresh, isRefreshing] = useFlatListAppointment(appointments, type);
  const isKnown = useIsKnown(appointments);
  const { error } = appointments;
  const standIn = error ? (
    <FailedRead failure={error} onRetry={refresh} />
  ) : (
    <Spinner color={colors.primary} style={styles.spinner} />
  );
  return (
    <FlatList
      simple
      data={data}
      keyExtractor={({ id }) => String(id)}
      renderItem={({ item }) => <EntityCardAppointment appointment={item} />}
      ItemSeparatorComponent={Gap}
      renderListEmptyComponent={isKnown ? <EmptyAppointments /> : standIn}
      onEndReached={loadMore}
      refreshing={isRefreshing}
      onRefresh={refresh}
      showsVerticalScrollIndicator={false}
      contentContainerStyle={[styles.content, count === 0 && styles.centred]}
    />
  );
}

const Gap = () => <View style={styles.gap} />;

const styles = StyleSheet.create({
  content: { paddingTop: 12, paddingHorizontal: 16, paddingBottom: 200 },
  centred: { flexGrow: 1, justifyContent: 'center', paddingBottom: 80 },
  gap: { height: 16 },
  spinner: { paddingVertical: 40 },
});

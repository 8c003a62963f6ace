// Only the gallery uses this file.
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { Loading } from '@/components/atoms/Loading';
import { Spinner } from '@/components/atoms/Spinner';
import { Text } from '@/components/atoms/Text';
import { FailedRead } from '@/components/molecules/FailedRead';
import { Button2 } from '@/forms/inputs/Button2';
import { useAppSelector } from '@/hooks/store';
import { useProfiles } from '@/hooks/useProfiles';
import { AppConstants } from '@/models/constants/appConstants';
import { navigation } from '@/navigation/navigation';
import { MAIN_SEARCH } from '@/navigation/routes';
import { t } from '@/services/translation';
import { colors } from '@/theme/colors';
import { css } from '@/theme/styles';
import { useIsKnown } from './AppointmentFlatList';
import { EmptyAppointmentsIllustration } from './EmptyAppointmentsIllustration';
import { FlatListRdv } from './FlatListRdv';
import { PAGE_LENGTH, useFlatListAppointment } from './useFlatListAppointment';
import { useTabViewAppointments } from './useTabViewAppointments';

const TakeAppointment = () => (
  <Button2
    testID="AppointmentsScreen/take"
    text={t('takeAppointment')}
    style={styles.take}
    onPress={() => navigation.navigate(MAIN_SEARCH)}
  />
);

function AppointmentList({ isUpcoming, direction }: { isUpcoming: boolean; direction: string }) {
  const slice = useAppSelector(({ appointments, appointmentsOld }) =>
    isUpcoming ? appointments : appointmentsOld,
  );
  const [data, , loadMore, refresh, isRefreshing] = useFlatListAppointment(slice, direction);
  const isKnown = useIsKnown(slice);
  const empty = (
    <View style={styles.empty}>
      <Text center style={styles.text}>{`${t('noAppointment')} !`}</Text>
      {isUpcoming ? (
        <>
          <EmptyAppointmentsIllustration width={200} height={200} />
          <TakeAppointment />
        </>
      ) : null}
    </View>
  );
  const standIn = slice.error ? <FailedRead failure={slice.error} onRetry={refresh} /> : null;
  return (
    <>
      <FlatListRdv
        data={data}
        showCancelledAppointmentsAtTheEnd={isUpcoming}
        renderListEmptyComponent={isKnown ? empty : standIn}
        ListFooterComponent={
          <View style={styles.footer}>{slice.isLoading ? <Spinner color={colors.grey} /> : null}</View>
        }
        onEndReached={loadMore}
        refreshing={isRefreshing}
        onRefresh={refresh}
        containerStyle={styles.list}
      />
      {isUpcoming && data.length > 0 ? (
        <View pointerEvents="box-none" style={styles.floating}>
          <TakeAppointment />
        </View>
      ) : null}
    </>
  );
}

/** The upcoming or the past appointments alone. The past ones come with the upcoming, or with a pull. */
export function AppointmentsScreen({ direction }: { direction: string }) {
  const isUpcoming = direction === AppConstants.APPOINTMENTS_DIRECTION.RDV;
  const hasFamily = useProfiles().length > 1;
  const [isStarting, load] = useTabViewAppointments();
  useEffect(() => (isUpcoming ? load(PAGE_LENGTH) : undefined), [isUpcoming, load]);
  if (isUpcoming && isStarting) return <Loading size="large" color={colors.primary} />;
  return (
    <View style={[styles.screen, hasFamily && styles.belowProfiles]}>
      <AppointmentList isUpcoming={isUpcoming} direction={direction} />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  belowProfiles: { marginTop: 65 },
  list: { padding: 10 },
  footer: { height: 120, alignItems: 'center' },
  empty: { alignItems: 'center', gap: 50, paddingTop: 50 },
  text: { color: colors.txtDarkGrey },
  take: { width: 180, ...css.shadows.floattingBlockLight },
  floating: { position: 'absolute', right: 0, bottom: 50, left: 0, alignItems: 'center' },
});

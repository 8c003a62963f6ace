import { useRoute, type RouteProp } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { failureKind } from '@core/rest/failureKind';
import type { Id } from '@core/types';
import { LinearGradient } from '@/components/atoms/LinearGradient';
import { ScrollView } from '@/components/atoms/ScrollView';
import { FailedRead } from '@/components/molecules/FailedRead';
import { PagePanel } from '@/components/organisms/PagePanel';
import { useAppSelector } from '@/hooks/store';
import type { RouteParams } from '@/navigation/routeParams';
import { colors } from '@/theme/colors';
import { AppointmentContent } from './AppointmentContent';
import { MissingAppointment } from './MissingAppointment';
import { patAppointmentDetailsSelectors } from './patAppointmentDetailsSelectors';
import { SignInFirst } from './SignInFirst';
import { SkeletonAppointment } from './SkeletonAppointment';
import { UnconfirmedNotice } from './UnconfirmedNotice';
import { useDeleteAppointment } from './useDeleteAppointment';
import { useLinkedAppointment } from './useLinkedAppointment';
import { useLoginGuard } from './useLoginGuard';
import { useOpenedAppointment } from './useOpenedAppointment';
import { useRenewedAppointment } from './useRenewedAppointment';

type Shown = ReturnType<typeof patAppointmentDetailsSelectors>;
const isUnchanged = ([appointment, , , , user]: Shown, [next, , , , nextUser]: Shown) =>
  appointment === next && user === nextUser;

/** The appointment that the store held as the page opened, or the one that the route names once it has come. */
export function AppointmentDetails({ itemId: ownId }: { itemId?: Id }) {
  const { params } = useRoute<RouteProp<RouteParams, 'AppointmentDetailsModal'>>();
  const itemId = ownId ?? params?.itemId;
  const [held, , , , user] = useAppSelector(patAppointmentDetailsSelectors, isUnchanged);
  const opened = useOpenedAppointment(held, itemId);
  const { isOwn, failure, retry } = useLinkedAppointment(itemId, opened?.id, Boolean(user?.id));
  const { requestDeleteAppointment, isDeleting } = useDeleteAppointment();
  useLoginGuard(held?.id, user?.id);
  useRenewedAppointment(opened ?? undefined);

  // A cancelled appointment leaves the store a moment before its screen closes.
  const [last, setLast] = useState(opened);
  if (opened && opened !== last) setLast(opened);
  const appointment = opened ?? (isDeleting ? last : undefined);

  const isElsewhere = !!failure && !isOwn && failureKind(failure) === 'refused';
  const isMissing = isElsewhere || opened === null;
  const content = () => {
    if (appointment) {
      const cancel = () => void requestDeleteAppointment(appointment);
      return (
        <>
          {appointment.unconfirmed ? <UnconfirmedNotice /> : null}
          <AppointmentContent appointment={appointment} onCancel={cancel} />
        </>
      );
    }
    if (!user?.id) return <SignInFirst />;
    if (isMissing) return <MissingAppointment />;
    return failure ? null : <SkeletonAppointment />;
  };
  return (
    <LinearGradient {...colors.gradientHeader} style={styles.page}>
      <ScrollView contentContainerStyle={styles.scroll}>
        <PagePanel style={styles.panel}>
          {failure && !isMissing ? (
            <FailedRead failure={failure} onRetry={retry} testID="AppointmentDetails" />
          ) : null}
          {content()}
        </PagePanel>
      </ScrollView>
    </LinearGradient>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  scroll: { flexGrow: 1, paddingTop: 8 },
  panel: { paddingTop: 16, backgroundColor: colors.background },
});

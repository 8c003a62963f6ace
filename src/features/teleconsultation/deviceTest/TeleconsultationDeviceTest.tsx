import { useRoute, type RouteProp } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { appointmentDisplay } from '@/components/appointments/display';
import { EntityCardMinimalAppointment } from '@/components/appointments/EntityCardMinimalAppointment';
import { useAppointmentDetails } from '@/components/appointments/useAppointmentDetails';
import { useEntityCardAppointment } from '@/components/appointments/useEntityCardAppointment';
import { LinearGradient } from '@/components/atoms/LinearGradient';
import { ScrollView } from '@/components/atoms/ScrollView';
import { Separator } from '@/components/atoms/Separator';
import { PagePanel } from '@/components/organisms/PagePanel';
import type { RouteParams } from '@/navigation/routeParams';
import { t } from '@/services/translation';
import { colors } from '@/theme/colors';
import { AdvicePanel } from './AdvicePanel';
import { TlcAudioMetrics } from './TlcAudioMetrics';
import { TlcSpeedTestMetrics } from './TlcSpeedTestMetrics';
import { TlcVideoMetrics } from './TlcVideoMetrics';

/** Before a booked teleconsultation: do connection, microphone and camera work? */
export function TeleconsultationDeviceTest() {
  const appointment = useRoute<RouteProp<RouteParams, 'tlc_device_test'>>().params?.appointment;
  const [, , , , , consultationReason, , substitutePractitioner, patient] =
    useEntityCardAppointment(appointment);
  const [card, , , isFourHoursBeforeAppointment, openPage, , now] = useAppointmentDetails(appointment);

  return (
    <LinearGradient {...colors.gradientHeader} style={styles.page}>
      <ScrollView contentContainerStyle={styles.scroll}>
        <PagePanel style={styles.panel}>
          <View style={styles.content}>
            <EntityCardMinimalAppointment
              {...appointmentDisplay(appointment, now)}
              practitioner={card}
              substitutePractitioner={substitutePractitioner}
              patient={patient}
              consultationReason={consultationReason}
              isPassed
              isFourHoursBeforeAppointment={isFourHoursBeforeAppointment}
              onPress={openPage}
            />
            <AdvicePanel
              text={t('TLC_TEST_HEADER_INDICATION')}
              iconName="information-circle"
              iconType="Ionicons"
              iconSize={16}
              color={colors.invitationBlue}
              backgroundColor="#EDF7FA"
            />
            <Separator />
            <TlcSpeedTestMetrics />
            <TlcAudioMetrics />
            <TlcVideoMetrics />
          </View>
        </PagePanel>
      </ScrollView>
    </LinearGradient>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  scroll: { flexGrow: 1, paddingTop: 8 },
  panel: { paddingTop: 16, backgroundColor: colors.trueWhite },
  content: { gap: 16 },
});

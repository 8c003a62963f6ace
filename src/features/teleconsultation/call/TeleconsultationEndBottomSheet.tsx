import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/atoms/Text';
import { useAppSelector } from '@/hooks/store';
import type { VideoSession } from '@/models/VideoSession';
import { getUnitCountForAge } from '@/services/dates';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { normalize, sizes } from '@/theme/metrics';
import { selectVideoSession } from '../session/selectVideoSession';
import { TeleconsultationDocumentBottomSheet } from './TeleconsultationDocumentBottomSheet';

const nameAndAge = ({ patient }: VideoSession): string => {
  const age = patient.birthDate && getUnitCountForAge(patient.birthDate);
  return [patient.getFullName(), age && `(${age})`].filter(Boolean).join(' ');
};

/** During a call: for whom and why it is, and the documents that were shared. */
export function TeleconsultationEndBottomSheet({ videoSession: opened }: { videoSession: VideoSession }) {
  // A document may arrive while the sheet is open.
  const held = useAppSelector(selectVideoSession);
  const videoSession = held && held.id === opened.id ? held : opened;
  const reason = videoSession.consultationReasonLabel;
  return (
    <View style={styles.sheet}>
      <Text accessibilityRole="header" style={styles.title}>
        {nameAndAge(videoSession)}
      </Text>
      {reason ? <Text style={styles.reason}>{reason}</Text> : null}
      <TeleconsultationDocumentBottomSheet videoSession={videoSession} />
    </View>
  );
}

const styles = StyleSheet.create({
  sheet: { paddingTop: 16, paddingBottom: 8, paddingHorizontal: sizes.appPadding },
  title: { fontFamily: fonts.semiBold, fontSize: normalize(16), color: colors.primary },
  reason: { marginTop: 4, fontSize: sizes.smallFont, color: colors.txtDarkGrey },
});

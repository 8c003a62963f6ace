/*
 * Draws a patient as a small avatar beside the full name, which is read through getFullName(), so
 * a plain record without that method won't do.
 */
import { StyleSheet, View } from 'react-native';
import { Typography } from '@/components/atoms/Typography';
import { Avatar } from '@/components/molecules/Avatar';
import type { Patient } from '@/models/Patient';

/** Whom of the family an appointment is for. */
export const PatientChip = ({ patient }: { patient: Patient }) => (
  <View style={styles.chip}>
    <Avatar noPress patient={patient} sizeBadge={22} />
    <Typography numberOfLines={1} style={styles.name}>
      {patient.getFullName()}
    </Typography>
  </View>
);

/**
 * Both the chip and the name may shrink, so a long name is cut short within its line.
 */
const styles = StyleSheet.create({
  chip: { flexDirection: 'row', alignItems: 'center', gap: 6, flexShrink: 1 },
  name: { flexShrink: 1 },
});

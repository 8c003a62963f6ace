/*
 * Offers to cancel or move an appointment. Cancelling is left to the caller, while moving goes
 * straight to the availabilities screen, with no parameters.
 */
import { StyleSheet, View } from 'react-native';
import { Button2 } from '@/forms/inputs/Button2';
import { navigation } from '@/navigation/navigation';
import { UPDATE_AVAILABILTIES_APPOINTMENT } from '@/navigation/routes';
import { normalize } from '@/theme/metrics';

interface AppointmentChangeButtonsProps {
  /**
   * When false, the cancel button stands alone and grows to fill the row.
   */
  canMove: boolean;
  onCancel: () => void;
}

export const AppointmentChangeButtons = ({ canMove, onCancel }: AppointmentChangeButtonsProps) => (
  <View style={styles.row}>
    <Button2
      outline
      testID="AppointmentDetails/Cancel"
      text="Annuler"
      accessibilityLabel="Annuler le rendez-vous"
      onPress={onCancel}
      style={styles.button}
      styleText={styles.text}
    />
    {canMove ? (
      <Button2
        primary
        testID="AppointmentDetails/Move"
        text="Modifier le rendez-vous"
        onPress={() => navigation.navigate(UPDATE_AVAILABILTIES_APPOINTMENT)}
        style={[styles.button, styles.wide]}
        styleText={styles.text}
      />
    ) : null}
  </View>
);

/**
 * Spare width is shared one to two in favour of the move button. In its style array wide must
 * follow button, or flexGrow 1 would win.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: 10, marginTop: 12 },
  button: { flexGrow: 1, paddingHorizontal: 14, paddingVertical: 6 },
  wide: { flexGrow: 2 },
  text: { fontSize: normalize(12) },
});

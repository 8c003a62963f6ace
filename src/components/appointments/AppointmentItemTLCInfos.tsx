// Only the gallery uses this file.
import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/atoms/Text';
import { TitleIcon } from '@/components/molecules/TitleIcon';
import type { Appointments } from '@/models/Appointments';
import { t } from '@/services/translation';
import { colors } from '@/theme/colors';

/** How to come to a teleconsultation. */
export const AppointmentItemTLCInfos = ({ appointment }: { appointment: Appointments }) => (
  <View style={styles.block}>
    <TitleIcon
      title={t('tlc')}
      iconType="FontAwesome"
      iconName="video-camera"
      iconColor={colors.trueWhite}
      titleStyle={styles.text}
    />
    <Text style={styles.text}>{t(appointment.isTLCSoon() ? 'tlcInstructionsSoon' : 'tlcInstructions')}</Text>
  </View>
);

/**
 * The box is filled with the primary colour, so its icon and texts are white to stand out. One
 * text style serves both the title and the instruction. The wording of the latter is chosen from
 * isTLCSoon() at render, so it changes only when the component renders again.
 */
const styles = StyleSheet.create({
  block: { marginBottom: 10, padding: 10, borderRadius: 7, backgroundColor: colors.primary },
  text: { color: colors.trueWhite },
});

/*
 * Draws the line that tells the patient who stands in, with the dot as a separate export so that
 * other views can show the same mark. The name comes from the first slot whose substitute has a
 * first name.
 */
import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/atoms/Text';
import { t } from '@/services/translation';
import { colors } from '@/theme/colors';
import { sizes } from '@/theme/metrics';
import type { AvailabilitySlot } from '@/models/records';
import { substituteName } from './availabilities';

/** Marks what a substitute holds. */
export const SubstituteDot = () => <View style={styles.dot} />;

export function SubstitutePhrase({ slots }: { slots: readonly AvailabilitySlot[] }) {
  const substituteFullName = substituteName(slots);
  // An empty list, or one without a named substitute, leaves no padded row behind.
  if (!substituteFullName) return null;
  return (
    <View style={styles.row}>
      <SubstituteDot />
      <Text style={styles.text}>{t('manageBySubstitute', { substituteFullName })}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 6, padding: 8 },
  dot: { width: 10, height: 10, borderRadius: 5, backgroundColor: colors.secondary },
  text: { flexShrink: 1, fontSize: sizes.smallFont, color: colors.txtDarkGrey },
});

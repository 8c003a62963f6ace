import { StyleSheet, View, type TextStyle } from 'react-native';
import { Text } from '@/components/atoms/Text';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { screenWidth } from '@/theme/metrics';

type Weight = TextStyle['fontWeight'];

export interface CheckRuleInputProps {
  /** Whether the rule is met. */
  active: boolean;
  text: string;
  activeFontWeight?: Weight;
  inActiveFontWeight?: Weight;
}

/** One password rule, which changes its weight once the password meets it. */
export function CheckRuleInput({ active, text, activeFontWeight, inActiveFontWeight }: CheckRuleInputProps) {
  const weight = (active ? activeFontWeight : inActiveFontWeight) ?? 'normal';
  return (
    <View
      accessible
      accessibilityLabel={`${text} : ${active ? 'respecté' : 'non respecté'}`}
      style={styles.row}
    >
      <View style={[styles.dot, active && styles.activeDot]} />
      <Text style={[styles.text, weight === 'bold' ? { fontFamily: fonts.bold } : { fontWeight: weight }]}>
        {text}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 6 },
  dot: { width: 3, height: 3, borderRadius: 2, backgroundColor: colors.txtDarkGrey },
  activeDot: { backgroundColor: colors.inputPrimary },
  text: { flexShrink: 1, maxWidth: screenWidth / 2 - 20, fontSize: 12, color: colors.txtDarkGrey },
});

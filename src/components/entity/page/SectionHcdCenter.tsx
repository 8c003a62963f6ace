// Only the gallery uses this file.
import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/atoms/Text';
import { colors } from '@/theme/colors';
import { sizes } from '@/theme/metrics';

/** The place that a page speaks of. */
export const SectionHcdCenter = ({ text }: { text: string }) => (
  <View style={styles.bar}>
    <Text icon={{ name: 'business' }} style={styles.text}>
      {text}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  bar: { padding: sizes.smallPadding, backgroundColor: colors.background },
  text: { flexShrink: 1, fontSize: sizes.smallFont, color: colors.txtDarkGrey },
});

// Only the gallery uses this file.
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { Text } from '@/components/atoms/Text';
import { colors } from '@/theme/colors';
import { sizes } from '@/theme/metrics';

/** A band between the parts of a list. */
export const SectionLabel = ({ text, style }: { text: string; style?: StyleProp<ViewStyle> }) => (
  <View style={[styles.band, style]}>
    <Text white center>
      {text}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  band: { width: '100%', padding: sizes.smallPadding, backgroundColor: colors.txtDarkGrey },
});

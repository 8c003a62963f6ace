import { StyleSheet, View, type ViewProps } from 'react-native';
import { LinearGradient } from '@/components/atoms/LinearGradient';
import { colors } from '@/theme/colors';

/** A screen that is one panel, on the gradient that its header begins. */
export const PanelScreen = ({ style, ...rest }: ViewProps) => (
  <LinearGradient {...colors.gradientHeader} style={styles.screen}>
    <View {...rest} style={[styles.panel, style]} />
  </LinearGradient>
);

const styles = StyleSheet.create({
  screen: { flex: 1 },
  panel: {
    flex: 1,
    borderTopLeftRadius: 20,
    borderTopRightRadius: 20,
    overflow: 'hidden',
    backgroundColor: colors.trueWhite,
  },
});

// Only the gallery uses this file.
import { StyleSheet, View, type ViewProps } from 'react-native';
import { css } from '@/theme/styles';

/** The frame of a page: white, with the app's spacing at both sides only. */
export function ViewContainer({ style, ...rest }: ViewProps) {
  return <View {...rest} style={[css.display.container, styles.sidesOnly, style]} />;
}

const styles = StyleSheet.create({
  sidesOnly: { marginTop: 0, marginBottom: 0, paddingTop: 0, paddingBottom: 0 },
});

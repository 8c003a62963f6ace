import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

/** The thinnest line, across its parent. */
export function Separator({ style }: { style?: StyleProp<ViewStyle> }) {
  // `flex` makes the line as long as a row; in a column it must not make it high.
  const height = StyleSheet.flatten(style)?.height ?? StyleSheet.hairlineWidth;
  return (
    <View
      style={[
        { flex: 1, alignSelf: 'stretch', minHeight: height, maxHeight: height, backgroundColor: '#cccccc' },
        style,
      ]}
    />
  );
}

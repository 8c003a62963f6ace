import { StyleSheet, View, type ViewStyle } from 'react-native';

interface PageStopsProps {
  /** Of the pages, which are as wide as the list. */
  count: number;
  width: number;
}

/**
 * Where a browser's list stops, a page at a time. Its own stops are the drawn rows and the gaps between them:
 * after a jump over rows that aren't drawn yet it would go back to the beginning of such a gap.
 */
export const PageStops = ({ count, width }: PageStopsProps) => (
  <View aria-hidden pointerEvents="none" style={styles.strip}>
    {Array.from({ length: count }, (_, index) => (
      <View key={index} style={[styles.stop, { width }]} />
    ))}
  </View>
);

/** For the list that holds them. */
export const stopAtPages = { scrollSnapType: 'x mandatory' } as ViewStyle;

const styles = StyleSheet.create({
  strip: { position: 'absolute', flexDirection: 'row', height: 1 },
  stop: { scrollSnapAlign: 'start' } as ViewStyle,
});

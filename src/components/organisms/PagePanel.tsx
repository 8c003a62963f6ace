import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { colors } from '@/theme/colors';
import { sizes } from '@/theme/metrics';
import { heightBottomTab } from './TabBar';

interface PagePanelProps {
  children: ReactNode;
  /** The panel's color and inner space. */
  style?: StyleProp<ViewStyle>;
}

/** The light sheet at the end of a page that scrolls, on which its sections lie. */
export const PagePanel = ({ children, style }: PagePanelProps) => (
  <View style={[styles.panel, style]}>
    <View style={styles.content}>{children}</View>
  </View>
);

const styles = StyleSheet.create({
  panel: {
    flexGrow: 1,
    paddingTop: 40,
    // The tab bar floats over the page.
    paddingBottom: heightBottomTab + 12,
    paddingHorizontal: 12,
    backgroundColor: colors.lightSemiGrey,
    borderTopLeftRadius: sizes.borderRadius * 2,
    borderTopRightRadius: sizes.borderRadius * 2,
  },
  content: { width: '100%', maxWidth: 560, alignSelf: 'center' },
});

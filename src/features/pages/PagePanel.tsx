import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { heightBottomTab } from '@/components/organisms/TabBar';
import { colors } from '@/theme/colors';
import { sizes } from '@/theme/metrics';

/** The light sheet below the header, on which the sections lie. */
export const PagePanel = ({ children }: { children: ReactNode }) => (
  <View style={styles.panel}>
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

import type { ReactNode } from 'react';
import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import { LinearGradient } from '@/components/atoms/LinearGradient';
import { heightBottomTab } from '@/components/organisms/TabBar';
import { FormScroll } from '@/forms/FormScroll';
import { colors } from '@/theme/colors';
import { sizes } from '@/theme/metrics';

export interface AccountPageProps {
  children?: ReactNode;
  /** Style of the panel's content. */
  style?: StyleProp<ViewStyle>;
}

/** The account screens' common look: under the navigation header, a light panel with rounded top corners on its gradient. */
export function AccountPage({ children, style }: AccountPageProps) {
  return (
    <LinearGradient {...colors.gradientHeader} style={styles.page}>
      <FormScroll style={styles.panel} contentContainerStyle={[styles.content, style]}>
        {children}
      </FormScroll>
    </LinearGradient>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  panel: {
    marginTop: 12,
    overflow: 'hidden',
    backgroundColor: colors.white,
    borderTopLeftRadius: sizes.borderRadius * 2,
    borderTopRightRadius: sizes.borderRadius * 2,
  },
  // A browser window can be much wider than a comfortable line of text.
  content: {
    flexGrow: 1,
    width: '100%',
    maxWidth: 560,
    alignSelf: 'center',
    paddingTop: 28,
    // Some of the pages lie under the tab bar.
    paddingBottom: heightBottomTab + 24,
    paddingHorizontal: 24,
  },
});

import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/atoms/Text';
import { colors } from '@/theme/colors';
import { sizes } from '@/theme/metrics';

/** One family of the kit on its own white ground. */
export function Section({ title, children }: { title: string; children: ReactNode }) {
  return (
    <View style={styles.section}>
      <Text h3 style={styles.title}>
        {title}
      </Text>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  section: {
    gap: 12,
    marginBottom: sizes.generalMargin,
    padding: sizes.generalPadding,
    borderRadius: sizes.borderRadius,
    backgroundColor: colors.trueWhite,
  },
  title: { color: colors.txtBlack },
});

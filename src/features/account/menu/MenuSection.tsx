import { Children, Fragment, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/atoms/Text';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { normalize, sizes } from '@/theme/metrics';
import { SeparatorMenuPat } from './SeparatorMenuPat';

/** A small title above a white block of rows. */
export function MenuSection({ title, children }: { title: string; children: ReactNode }) {
  return (
    <View style={styles.section}>
      <Text accessibilityRole="header" style={styles.title}>
        {title}
      </Text>
      <View style={styles.rows}>
        {Children.toArray(children).map((row, index) => (
          // The rows of a section never change their order.
          <Fragment key={index}>
            {index > 0 ? <SeparatorMenuPat /> : null}
            {row}
          </Fragment>
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  section: { marginBottom: 24 },
  title: {
    marginBottom: 8,
    marginLeft: 12,
    fontFamily: fonts.semiBold,
    fontSize: normalize(11),
    color: colors.mainGrey,
  },
  rows: { borderRadius: sizes.borderRadius, backgroundColor: colors.trueWhite, overflow: 'hidden' },
});

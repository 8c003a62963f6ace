/*
 * Shows a delay as a small coloured badge with a plus before it, so '15 min' reads '+ 15 min', and
 * gives screen readers a worded label.
 */
import { StyleSheet } from 'react-native';
import { Typography } from '@/components/atoms/Typography';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { tints } from './tints';

/** How late the practitioner is. */
export const DelayBadge = ({ delay }: { delay: string }) => (
  <Typography
    accessibilityLabel={`Retard : ${delay}`}
    color={colors.trueWhite}
    fontFamily={fonts.semiBold}
    style={styles.badge}
  >
    {`+ ${delay}`}
  </Typography>
);

/**
 * On iOS a text's background follows its rounded corners only with overflow hidden.
 */
const styles = StyleSheet.create({
  badge: {
    paddingHorizontal: 8,
    paddingVertical: 3,
    borderRadius: 8,
    overflow: 'hidden',
    backgroundColor: tints.delay,
  },
});

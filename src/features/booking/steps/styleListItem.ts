import { StyleSheet } from 'react-native';
import { colors } from '@/theme/colors';
import { sizes } from '@/theme/metrics';
import { css } from '@/theme/styles';

/** The cards that the steps' rows are drawn on. */
export const styleListItem = StyleSheet.create({
  listItemBlockWithShadow: {
    ...css.shadows.floattingBlockVeryLight,
    width: '100%',
    marginBottom: 10,
    borderWidth: 2,
    borderColor: colors.transparent,
    borderRadius: sizes.borderRadius,
    backgroundColor: colors.trueWhite,
  },
  selected: { borderColor: colors.secondary },
});

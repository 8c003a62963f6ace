/*
 * Draws the bar under the filters, with one button that resets them and one that shows the
 * results. The count and its state decide the second button's title, its number and whether it can
 * be pressed.
 */
import { StyleSheet, View } from 'react-native';
import { t } from '@/services/translation';
import { colors } from '@/theme/colors';
import { css } from '@/theme/styles';
import { DynamicButton } from './DynamicButton';

interface FiltersBottomProps {
  onCancel?: () => void;
  onSubmit?: () => void;
  /** How many results the choices leave. */
  total?: number;
  isLoading?: boolean;
  /** Nobody knows how many: the results say why. */
  isUnknown?: boolean;
}

const nothing = () => {};

/**
 * A known total of 12 gives SHOW with 12. A known total of 0 gives NO_FILTERS_RESULTS and disables
 * the button. If the count is unknown, the button reads SHOW, gets 0 as its number and stays
 * enabled, whatever the total is.
 */
export const FiltersBottom = ({
  onCancel = nothing,
  onSubmit = nothing,
  total = 0,
  isLoading = false,
  isUnknown = false,
}: FiltersBottomProps) => (
  <View style={styles.bar}>
    <DynamicButton
      testID="Filters/reset"
      title={t('reset')}
      color={colors.black}
      onPress={onCancel}
      customStyle={styles.reset}
    />
    <DynamicButton
      testID="Filters/show"
      title={t(total > 0 || isUnknown ? 'SHOW' : 'NO_FILTERS_RESULTS')}
      active
      activeColor={colors.secondary}
      number={isUnknown ? 0 : total}
      loading={isLoading}
      disabled={total <= 0 && !isUnknown}
      onPress={onSubmit}
      customStyle={styles.show}
    />
  </View>
);

const styles = StyleSheet.create({
  bar: {
    ...css.shadows.floattingBlockVeryLight,
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-evenly',
    paddingVertical: 12,
    paddingHorizontal: 8,
    backgroundColor: colors.trueWhite,
  },
  reset: { borderWidth: 0 },
  show: { minWidth: 150 },
});

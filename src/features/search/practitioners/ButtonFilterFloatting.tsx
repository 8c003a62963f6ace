/*
 * Draws the row of buttons that floats over the results: one opens the filters and carries their
 * count, the other leads to the tab that is not shown. It keeps no state: the parent passes the
 * count and the tab, and learns of presses through the callbacks.
 */
import { StyleSheet, View } from 'react-native';
import { BadgeNumber } from '@/components/atoms/BadgeNumber';
import { Button } from '@/components/atoms/Button';
import { useIsNotHuawei } from '@/hooks/googleServices';
import { t } from '@/services/translation';
import { colors } from '@/theme/colors';
import { css } from '@/theme/styles';

export type ResultsTab = 'list' | 'map';

interface ButtonFilterFloattingProps {
  /** How many filters are chosen. */
  number: number;
  onFilter: () => void;
  /** Absent while there is nothing to show on a map. */
  onPress?: (tab: ResultsTab) => void;
  /**
   * The parent has to update this after `onPress`; a press changes nothing here by itself.
   */
  currentTab: ResultsTab;
}

/** Over the results: their filters, and the way between list and map. */
export function ButtonFilterFloatting({ number, onFilter, onPress, currentTab }: ButtonFilterFloattingProps) {
  // Where this is false the second button is missing, even if `onPress` is given.
  const hasMap = useIsNotHuawei();
  // The button names where it leads, not where one is: on `list` it shows a pin, reads `map` and
  // reports `map`. As its key changes too, React mounts a new button at each switch.
  const other = currentTab === 'list' ? 'map' : 'list';
  const renderBadge = () => <BadgeNumber number={number} styles={styles.badge} />;
  // With `box-none` the row itself takes no touches, so the results stay reachable beside and
  // between the buttons.
  return (
    <View pointerEvents="box-none" style={styles.row}>
      <Button
        testID="ButtonFilterFloatting/filters"
        icon="filter-variant"
        text={t('filters')}
        accessibilityLabel={number > 0 ? `${t('filters')} (${number})` : t('filters')}
        style={[styles.button, styles.filters]}
        styleText={styles.filtersText}
        appendChildren={renderBadge}
        onPress={onFilter}
      />
      {hasMap && onPress ? (
        <Button
          key={other}
          testID={`ButtonFilterFloatting/${other}`}
          icon={other === 'map' ? 'pin' : 'list'}
          iconType="Ionicons"
          text={t(other)}
          style={[styles.button, styles.other]}
          styleText={styles.otherText}
          onPress={() => onPress(other)}
        />
      ) : null}
    </View>
  );
}

/**
 * The badge sits 8 above and 6 beyond the corner of its button, hence the visible overflow on
 * `filters`.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'center', gap: 12 },
  button: { ...css.shadows.floattingBlockVeryLight, minWidth: 120, paddingHorizontal: 14, borderRadius: 22 },
  filters: { overflow: 'visible', backgroundColor: colors.secondary },
  filtersText: { color: colors.textOverSecondary },
  badge: { position: 'absolute', top: -8, right: -6, borderWidth: 1, borderColor: colors.trueWhite },
  other: { borderWidth: 1, borderColor: colors.secondary, backgroundColor: colors.trueWhite },
  otherText: { color: colors.secondary },
});

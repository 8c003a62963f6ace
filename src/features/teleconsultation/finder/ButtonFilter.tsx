import { StyleSheet, View } from 'react-native';
import { Icon } from '@/components/atoms/Icon';
import { Text } from '@/components/atoms/Text';
import { TouchableOpacity } from '@/components/atoms/TouchableOpacity';
import { colors } from '@/theme/colors';
import { sizes, TOUCH_TARGET } from '@/theme/metrics';
import { css } from '@/theme/styles';

export interface ButtonFilterProps {
  text: string;
  openFilter: () => void;
  /** Offers to take the choice back. */
  showClearFilterCross?: boolean;
  clearFilter: () => void;
  testID: string;
}

export const ButtonFilter = ({
  text,
  openFilter,
  showClearFilterCross = false,
  clearFilter,
  testID,
}: ButtonFilterProps) => (
  <View style={styles.frame}>
    <TouchableOpacity testID={testID} onPress={openFilter} style={styles.button}>
      <Text white numberOfLines={1} style={styles.text}>
        {text}
      </Text>
      {showClearFilterCross ? null : <Icon name="chevron-down" size={12} color={colors.trueWhite} />}
    </TouchableOpacity>
    {showClearFilterCross ? (
      <Icon
        testID={`${testID}/Clear`}
        accessibilityLabel={`Retirer le filtre ${text}`}
        name="close"
        size={18}
        color={colors.txtBlack}
        onPress={clearFilter}
        pressContainerStyle={styles.clear}
      />
    ) : null}
  </View>
);

const styles = StyleSheet.create({
  frame: {
    flex: 1,
    flexDirection: 'row',
    marginHorizontal: 5,
    borderRadius: sizes.borderRadius * 1.5,
    backgroundColor: colors.blue,
    ...css.shadows.floattingBlock,
  },
  button: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: TOUCH_TARGET,
    paddingHorizontal: 10,
  },
  text: { flexShrink: 1, fontSize: 12 },
  clear: { alignItems: 'center', justifyContent: 'center', width: TOUCH_TARGET },
});

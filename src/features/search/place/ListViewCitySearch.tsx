/*
 * Draws one pressable row for an address: the full address in bold and, below it, the city with
 * its postcode. It holds no state; the parent supplies the address and decides what a press does.
 */
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import type { AddressRecord } from '@core/addresses/place';
import { Icon } from '@/components/atoms/Icon';
import { TouchableOpacity } from '@/components/atoms/TouchableOpacity';
import { Typography } from '@/components/atoms/Typography';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';

export interface ListViewCitySearchProps {
  /**
   * Its `type` decides on the second line: a `region` has none, any other type shows for example
   * `Lyon (69001)`.
   */
  item: AddressRecord;
  /**
   * Gets no argument, so the parent has to bind the place itself, as `PlaceList` does.
   */
  onPress: () => void;
  disabled?: boolean;
  /**
   * Applied after the row's own style, so a `minHeight` given here would win over the 80 there.
   */
  style?: StyleProp<ViewStyle>;
}

/** One of the places that a typed text may mean. */
export const ListViewCitySearch = ({ item, onPress, disabled, style }: ListViewCitySearchProps) => (
  <TouchableOpacity
    testID={`ListViewCitySearch/${item.city}`}
    disabled={disabled}
    style={[styles.row, style]}
    onPress={onPress}
  >
    <View style={styles.texts}>
      <Typography numberOfLines={1} fontSize={16} fontFamily={fonts.bold}>
        {item.fullAddress}
      </Typography>
      {item.type === 'region' ? null : (
        <Typography numberOfLines={1} fontSize={14}>{`${item.city} (${item.zipCode})`}</Typography>
      )}
    </View>
    <Icon name="arrow-forward" size={20} color={colors.grey} />
  </TouchableOpacity>
);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    width: '100%',
    minHeight: 80,
    paddingHorizontal: 20,
  },
  texts: { flex: 1, gap: 2 },
});

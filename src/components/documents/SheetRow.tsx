import { StyleSheet, type ColorValue } from 'react-native';
import { Icon, type IconProps } from '@/components/atoms/Icon';
import { Text } from '@/components/atoms/Text';
import { TouchableOpacity } from '@/components/atoms/TouchableOpacity';
import { DOUBLE_TAP, useSinglePress } from '@/components/atoms/useSinglePress';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { sizes, TOUCH_TARGET } from '@/theme/metrics';
import { sheetCard } from './sheetCard';

export interface SheetRowProps {
  icon: Pick<IconProps, 'type' | 'name' | 'size'>;
  text: string;
  onPress: () => void;
  testID: string;
  color?: ColorValue;
}

/** One choice of a sheet, as a white card. */
export function SheetRow({ icon, text, onPress, testID, color = colors.txtDarkGrey }: SheetRowProps) {
  const press = useSinglePress(onPress, { pause: DOUBLE_TAP });
  return (
    <TouchableOpacity testID={testID} accessibilityLabel={text} onPress={() => press()} style={styles.row}>
      <Icon {...icon} color={color} />
      <Text style={[styles.text, { color }]}>{text}</Text>
    </TouchableOpacity>
  );
}

const styles = StyleSheet.create({
  row: {
    ...sheetCard,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    minHeight: TOUCH_TARGET,
  },
  text: { flexShrink: 1, fontFamily: fonts.semiBold, fontSize: sizes.smallFont },
});

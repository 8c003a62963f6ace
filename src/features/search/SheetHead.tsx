/*
 * Draws a sheet's centred title with a close icon laid over its right corner.
 */
import { StyleSheet, View } from 'react-native';
import { Icon } from '@/components/atoms/Icon';
import { Text } from '@/components/atoms/Text';
import { colors } from '@/theme/colors';
import { TOUCH_TARGET, touchSquare } from '@/theme/metrics';

interface SheetHeadProps {
  title: string;
  closeLabel?: string;
  onClose: () => void;
  testID: string;
}

/** The upper edge of the search's sheets. */
export const SheetHead = ({ title, closeLabel, onClose, testID }: SheetHeadProps) => (
  <View style={styles.head}>
    <Text h3 center style={styles.title}>
      {title}
    </Text>
    <Icon
      type="MaterialIcons"
      name="close"
      size={24}
      color={colors.black}
      testID={testID}
      accessibilityLabel={closeLabel}
      pressContainerStyle={styles.close}
      onPress={onClose}
    />
  </View>
);

/**
 * The icon is positioned absolutely and so adds no height, which is why the row needs its
 * `minHeight`. The same padding on both sides keeps the title centred, and on the right it keeps
 * long titles away from the icon.
 */
const styles = StyleSheet.create({
  head: { minHeight: TOUCH_TARGET, justifyContent: 'center', paddingHorizontal: 54 },
  title: { color: colors.txtBlack },
  close: {
    position: 'absolute',
    top: 0,
    right: 8,
    ...touchSquare,
  },
});

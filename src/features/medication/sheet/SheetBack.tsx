import { Platform, StyleSheet } from 'react-native';
import { Icon } from '@/components/atoms/Icon';
import { navigation } from '@/navigation/navigation';
import { colors } from '@/theme/colors';
import { TOUCH_TARGET } from '@/theme/metrics';

export const SheetBack = ({ color = colors.trueWhite }: { color?: string }) => (
  <Icon
    name={Platform.OS === 'ios' ? 'chevron-back' : 'arrow-back'}
    size={24}
    color={color}
    accessibilityLabel="Retour"
    pressContainerStyle={styles.button}
    onPress={() => navigation.pop()}
  />
);

const styles = StyleSheet.create({
  button: { width: TOUCH_TARGET, height: TOUCH_TARGET, alignItems: 'center', justifyContent: 'center' },
});

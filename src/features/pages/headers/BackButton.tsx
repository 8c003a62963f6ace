import { Platform, StyleSheet } from 'react-native';
import { Icon } from '@/components/atoms/Icon';
import { colors } from '@/theme/colors';
import { TOUCH_TARGET } from '@/theme/metrics';

export const BackButton = ({ onPress }: { onPress: () => void }) => (
  <Icon
    name={Platform.OS === 'ios' ? 'chevron-back' : 'arrow-back'}
    size={26}
    color={colors.trueWhite}
    accessibilityLabel="Retour"
    testID="EntitySheet/back"
    pressContainerStyle={styles.button}
    onPress={onPress}
  />
);

const styles = StyleSheet.create({
  button: { width: TOUCH_TARGET, height: TOUCH_TARGET, alignItems: 'center', justifyContent: 'center' },
});

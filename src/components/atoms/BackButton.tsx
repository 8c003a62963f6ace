/*
 * Draws a back arrow in the platform's shape, a chevron on iOS and an arrow elsewhere. A press
 * pops the current screen unless the caller passes its own `onPress`, which then has to do the
 * leaving itself.
 */
import { Platform, StyleSheet } from 'react-native';
import { navigation } from '@/navigation/navigation';
import { colors } from '@/theme/colors';
import { touchSquare } from '@/theme/metrics';
import { Icon, type IconProps } from './Icon';

/** The way back, as each system draws it, where the navigation draws none. */
export const BackButton = ({
  color = colors.trueWhite,
  onPress = () => navigation.pop(),
  testID,
}: Pick<IconProps, 'color' | 'testID' | 'onPress'>) => (
  <Icon
    name={Platform.OS === 'ios' ? 'chevron-back' : 'arrow-back'}
    size={24}
    color={color}
    accessibilityLabel="Retour"
    pressContainerStyle={styles.button}
    testID={testID}
    onPress={onPress}
  />
);

const styles = StyleSheet.create({
  button: touchSquare,
});

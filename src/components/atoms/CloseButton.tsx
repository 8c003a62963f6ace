// Only the gallery uses this file.
import { StyleSheet, type StyleProp, type TextStyle } from 'react-native';
import { colors } from '@/theme/colors';
import { normalize, touchSquare } from '@/theme/metrics';
import { Icon } from './Icon';
import { TouchableOpacity } from './TouchableOpacity';

export interface CloseButtonProps {
  onClose?: () => void;
  styleIcon?: StyleProp<TextStyle>;
}

/** The cross in the top-right corner of its parent. */
export function CloseButton({ onClose, styleIcon }: CloseButtonProps) {
  return (
    <TouchableOpacity
      testID="CloseModal"
      accessibilityLabel="Fermer"
      onPress={() => onClose?.()}
      style={styles.corner}
    >
      <Icon name="times" type="FontAwesome" color={colors.grey} size={normalize(22)} style={styleIcon} />
    </TouchableOpacity>
  );
}

const styles = StyleSheet.create({
  corner: {
    position: 'absolute',
    top: 0,
    right: 0,
    zIndex: 1,
    ...touchSquare,
  },
});

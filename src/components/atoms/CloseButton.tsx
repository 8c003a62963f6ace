import type { StyleProp, TextStyle } from 'react-native';
import { colors } from '@/theme/colors';
import { normalize } from '@/theme/metrics';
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
      hitSlop={10}
      onPress={() => onClose?.()}
      style={{ position: 'absolute', top: 5, right: 5, zIndex: 1 }}
    >
      <Icon name="times" type="FontAwesome" color={colors.grey} size={normalize(22)} style={styleIcon} />
    </TouchableOpacity>
  );
}

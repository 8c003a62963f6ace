import type { ColorValue } from 'react-native';
import { Icon } from './Icon';
import { TouchableOpacity } from './TouchableOpacity';

export interface CheckBoxProps {
  selected?: boolean;
  color?: ColorValue;
  size?: number;
  /** Shows the state of a row that takes the press itself. */
  disabled?: boolean;
  onChange?: () => void;
  accessibilityLabel?: string;
}

/** A tick whose state its owner keeps. */
export function CheckBox({
  selected = false,
  color,
  size,
  disabled,
  onChange,
  accessibilityLabel,
}: CheckBoxProps) {
  return (
    <TouchableOpacity
      accessibilityRole="checkbox"
      accessibilityLabel={accessibilityLabel}
      aria-checked={selected}
      // A mark inside a pressable row is no control of its own.
      aria-hidden={disabled}
      disabled={disabled}
      hitSlop={10}
      onPress={onChange}
    >
      <Icon
        type="MaterialIcons"
        name={selected ? 'check-box' : 'check-box-outline-blank'}
        color={color}
        size={size}
      />
    </TouchableOpacity>
  );
}

import { View, type ColorValue } from 'react-native';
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
  const mark = (
    <Icon
      type="MaterialIcons"
      name={selected ? 'check-box' : 'check-box-outline-blank'}
      color={color}
      size={size}
    />
  );
  // Inside a pressable row it is no control of its own.
  if (disabled) return <View aria-hidden>{mark}</View>;
  return (
    <TouchableOpacity
      accessibilityRole="checkbox"
      accessibilityLabel={accessibilityLabel}
      aria-checked={selected}
      hitSlop={10}
      onPress={onChange}
    >
      {mark}
    </TouchableOpacity>
  );
}

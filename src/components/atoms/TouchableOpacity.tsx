import type { Ref } from 'react';
import {
  TouchableOpacity as PlatformTouchable,
  type GestureResponderEvent,
  type TouchableOpacityProps as PlatformTouchableProps,
  type View,
} from 'react-native';
import { trackEvent } from '@/services/analytics';
import { pressByKey } from './pressByKey';
import { useSinglePress } from './useSinglePress';

export interface TouchableOpacityProps extends PlatformTouchableProps {
  /** Reported in place of `testID` when it is given, even when it is empty. */
  analyticsID?: string;
  ref?: Ref<View>;
}

/** The pressable area of the whole app: a press is reported first, so that an action that leaves the screen cannot stop it. */
export function TouchableOpacity({ analyticsID, onPress, ...rest }: TouchableOpacityProps) {
  const handlePress = useSinglePress((event: GestureResponderEvent) => {
    trackEvent(analyticsID ?? rest.testID ?? '');
    onPress?.(event);
  });
  // Safari gives a pressed button the focus only then: a field's suggestions would close under the finger.
  const focus: object = { tabIndex: rest.disabled || rest.focusable === false ? -1 : 0 };
  return (
    <PlatformTouchable
      accessibilityRole="button"
      {...pressByKey}
      {...focus}
      {...rest}
      onPress={handlePress}
    />
  );
}

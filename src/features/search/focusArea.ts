import { Keyboard, Platform } from 'react-native';

interface BlurEvent {
  currentTarget: { contains: (element: unknown) => boolean };
  relatedTarget: unknown;
}

/**
 * Tells when a search field and what belongs to it are left. In a browser a press on one of the results takes the
 * focus from the field first; on phones the field keeps it until the keyboard closes.
 */
export function focusArea(onLeave: () => void) {
  if (Platform.OS !== 'web') return { area: {}, field: { onBlur: onLeave } };
  const onBlur = ({ currentTarget, relatedTarget }: BlurEvent) => {
    if (!currentTarget.contains(relatedTarget)) onLeave();
  };
  return { area: { onBlur } as object, field: {} };
}

/** For a press beside the field. In a browser every press takes the focus from it anyway, also one on the field itself. */
export const closeKeyboard = Platform.OS === 'web' ? undefined : Keyboard.dismiss;

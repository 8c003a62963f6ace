import { AccessibilityInfo } from 'react-native';

/** Has the screen reader say a text, whatever it reads just now. */
export const announce = (text: string): void => AccessibilityInfo.announceForAccessibility(text);

import type { SystemAlert } from './types';

/** The browser names the button itself. */
export const systemAlert: SystemAlert = (title, text, _button, onPress) => {
  window.alert(`${title}\n\n${text}`);
  onPress();
};

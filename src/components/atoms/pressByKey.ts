import { Platform } from 'react-native';

/** A browser's touchable takes the space bar on buttons alone, and "Enter" on no link without an address. */
function handleKey(event: KeyboardEvent) {
  const control = event.currentTarget as HTMLElement;
  const role = control.getAttribute('role');
  const isButton = role === 'button' || control.tagName === 'BUTTON';
  if (isButton || event.target !== control || event.key !== (role === 'link' ? 'Enter' : ' ')) return;
  event.preventDefault();
  if (!event.repeat) control.click();
}

/** Lets the keyboard press what is a choice, a box to tick, a tab or a link. */
export const pressByKey: object = Platform.OS === 'web' ? { onKeyDownCapture: handleKey } : {};

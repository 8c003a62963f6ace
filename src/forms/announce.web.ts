import type { announce as announceOnPhone } from './announce';

let region: HTMLElement | undefined;

/** A browser's screen reader says what changes in a live region. */
export const announce: typeof announceOnPhone = (text) => {
  if (!region) {
    region = document.createElement('div');
    region.setAttribute('role', 'alert');
    region.style.cssText = 'position:fixed;width:1px;height:1px;overflow:hidden;clip-path:inset(50%)';
    document.body.append(region);
  }
  // The same text again is no change.
  region.textContent = '';
  const target = region;
  setTimeout(() => {
    target.textContent = text;
  }, 50);
};

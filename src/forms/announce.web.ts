import type { announce as announceOnPhone } from './announce';

/** By then it has been said; whoever reads on must not come upon it. */
const STAY = 5000;

let region: HTMLElement | undefined;
let next: ReturnType<typeof setTimeout> | undefined;

/** A browser's screen reader says what changes in a live region. */
export const announce: typeof announceOnPhone = (text) => {
  if (!region) {
    region = document.createElement('div');
    region.setAttribute('role', 'alert');
    region.style.cssText = 'position:fixed;width:1px;height:1px;overflow:hidden;clip-path:inset(50%)';
    document.body.append(region);
  }
  const target = region;
  const write = (shown: string) => {
    target.textContent = shown;
  };
  // The same text again is no change.
  write('');
  clearTimeout(next);
  next = setTimeout(() => {
    write(text);
    next = setTimeout(() => write(''), STAY);
  }, 50);
};

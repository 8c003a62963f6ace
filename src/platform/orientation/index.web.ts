import type { ScreenOrientation } from './types';

export const screenOrientation: ScreenOrientation = {
  /** A page cannot turn the window that it is in. */
  lockToPortrait() {},
  listen(callback) {
    const landscape = window.matchMedia('(orientation: landscape)');
    const tell = () => callback(landscape.matches ? 'LANDSCAPE' : 'PORTRAIT');
    tell();
    landscape.addEventListener('change', tell);
    return () => landscape.removeEventListener('change', tell);
  },
};

import { useEffect, useRef } from 'react';
import { Platform, type View } from 'react-native';

const FOCUSABLE =
  'a[href], button:not([disabled]), input:not([disabled]), select, textarea, [tabindex]:not([tabindex="-1"])';

/**
 * For a sheet in a browser: the keyboard's focus stays inside it, Escape closes it, and the focus goes back to where it
 * was. Phones have the back key and keep the screen reader inside by `accessibilityViewIsModal`.
 * Returns what makes the sheet's outermost view a dialog.
 */
export function useFocusTrap(isOpen: boolean, onEscape: () => void) {
  const view = useRef<View>(null);
  const escape = useRef(onEscape);
  useEffect(() => {
    escape.current = onEscape;
  });

  useEffect(() => {
    const sheet = view.current as unknown as HTMLElement | null;
    if (Platform.OS !== 'web' || !isOpen || !sheet) return;
    const before = document.activeElement as HTMLElement | null;
    const isInside = () => sheet.contains(document.activeElement);
    if (!isInside()) sheet.focus({ preventScroll: true });

    const handleKey = (event: KeyboardEvent) => {
      // A dialog above the sheet has the focus, and the keys with it.
      if (!isInside() && document.activeElement !== document.body) return;
      if (event.key === 'Escape') escape.current();
      if (event.key !== 'Tab') return;
      const stops = [...sheet.querySelectorAll<HTMLElement>(FOCUSABLE)];
      const [leaving, next] = event.shiftKey ? [stops.at(0), stops.at(-1)] : [stops.at(-1), stops.at(0)];
      const active = document.activeElement;
      const isAtStart = active === sheet || active === document.body;
      if (active !== leaving && !(isAtStart && event.shiftKey) && active !== document.body) return;
      event.preventDefault();
      next?.focus();
    };
    document.addEventListener('keydown', handleKey);
    return () => {
      document.removeEventListener('keydown', handleKey);
      if (isInside() || document.activeElement === document.body) before?.focus({ preventScroll: true });
    };
  }, [isOpen]);

  return {
    ref: view,
    tabIndex: -1,
    role: 'dialog',
    'aria-modal': true,
    accessibilityViewIsModal: true,
    'aria-label': 'Panneau',
  } as const;
}

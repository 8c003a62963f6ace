import { useEffect, useEffectEvent, useRef } from 'react';
import { Platform, type View } from 'react-native';
import { useBrowserBack } from './useBrowserBack';
import { useFocusReturn } from './useFocusReturn';

const FOCUSABLE =
  'a[href], button:not([disabled]), input:not([disabled]), select, textarea, [tabindex]:not([tabindex="-1"])';

const UNNAMED = 'Panneau';

/** Only what was pressed says what the sheet is for: a page that has the focus would lend it all its text. */
const nameOf = (opener: HTMLElement | null) =>
  opener?.matches('button, a') ? opener.getAttribute('aria-label') || opener.textContent : undefined;

/**
 * For a sheet in a browser: the keyboard's focus stays inside it, Escape and the back button close it, and the focus goes
 * back to where it was. Its heading names it, else what opened it; other `content` makes it another sheet. Phones keep
 * their screen reader inside by `accessibilityViewIsModal`; Android closes by the back key, and VoiceOver by its own
 * gesture. Returns what makes the sheet's outermost view a dialog.
 */
export function useFocusTrap(isOpen: boolean, onEscape: () => void, content: unknown) {
  // The focus can leave only once the sheet has slid away.
  const opener = useFocusReturn(Boolean(content));
  useBrowserBack(isOpen, onEscape);
  const view = useRef<View>(null);
  const escape = useEffectEvent(onEscape);

  useEffect(() => {
    const sheet = view.current as unknown as HTMLElement | null;
    if (Platform.OS !== 'web' || !isOpen || !sheet) return;
    const heading = sheet.querySelector('h1, h2, h3, h4, h5, h6, [role="heading"]');
    sheet.setAttribute('aria-label', heading?.textContent || nameOf(opener) || UNNAMED);
    if (!sheet.contains(document.activeElement)) sheet.focus({ preventScroll: true });
    // oxlint-disable-next-line react/exhaustive-effect-dependencies -- `content` is there to name the next sheet
  }, [isOpen, content, opener]);

  useEffect(() => {
    const sheet = view.current as unknown as HTMLElement | null;
    if (Platform.OS !== 'web' || !isOpen || !sheet) return;
    const handleKey = (event: KeyboardEvent) => {
      // The keys belong to a dialog above the sheet, also when a tap on its text has taken the focus from its buttons.
      if ([...document.querySelectorAll('[aria-modal="true"]')].at(-1) !== sheet) return;
      if (event.key === 'Escape') escape();
      if (event.key !== 'Tab') return;
      const stops = [...sheet.querySelectorAll<HTMLElement>(FOCUSABLE)];
      const [leaving, next] = event.shiftKey ? [stops.at(0), stops.at(-1)] : [stops.at(-1), stops.at(0)];
      const active = document.activeElement;
      const isAtStart = active === sheet || active === document.body;
      if (active !== leaving && !(isAtStart && event.shiftKey) && active !== document.body) return;
      event.preventDefault();
      next?.focus();
    };
    // On its way down: a text field keeps its keys from coming up.
    document.addEventListener('keydown', handleKey, true);
    return () => document.removeEventListener('keydown', handleKey, true);
  }, [isOpen]);

  return {
    ref: view,
    tabIndex: -1,
    role: 'dialog',
    'aria-modal': true,
    accessibilityViewIsModal: true,
    onAccessibilityEscape: onEscape,
    'aria-label': UNNAMED,
  } as const;
}

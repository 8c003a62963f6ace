import { useEffect, useState } from 'react';
import { Platform } from 'react-native';

const focused = () => (Platform.OS === 'web' ? (document.activeElement as HTMLElement | null) : null);

/** What opened the last cover that went while something else had the focus: a dialog that it led to may end there. */
let earlierOpener: HTMLElement | null = null;

function giveBack(opener: HTMLElement): void {
  if (focused() !== document.body) {
    earlierOpener = opener;
    return;
  }
  const target = opener.isConnected ? opener : earlierOpener;
  earlierOpener = null;
  target?.focus({ preventScroll: true });
}

interface Opening {
  isOpen: boolean;
  opener: HTMLElement | null;
}

/** For what covers the page in a browser: when it goes, the focus returns to what opened it, which this gives. */
export function useFocusReturn(isOpen: boolean): HTMLElement | null {
  const [opening, setOpening] = useState<Opening>({ isOpen: false, opener: null });
  // An effect would come too late: a field that takes the focus at once has it by then.
  if (isOpen !== opening.isOpen) setOpening({ isOpen, opener: isOpen ? focused() : opening.opener });

  const { opener } = opening;
  useEffect(() => {
    if (!isOpen || !opener) return;
    return () => giveBack(opener);
  }, [isOpen, opener]);
  return opener;
}

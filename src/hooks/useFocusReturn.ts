import { useEffect, useState } from 'react';
import { Platform } from 'react-native';

const focused = () => (Platform.OS === 'web' ? (document.activeElement as HTMLElement | null) : null);

interface Opening {
  isOpen: boolean;
  opener: HTMLElement | null;
}

/** For what covers the page in a browser: when it goes, the focus returns to what opened it. */
export function useFocusReturn(isOpen: boolean): void {
  const [opening, setOpening] = useState<Opening>({ isOpen: false, opener: null });
  // An effect would come too late: a field that takes the focus at once has it by then.
  if (isOpen !== opening.isOpen) setOpening({ isOpen, opener: isOpen ? focused() : opening.opener });

  const { opener } = opening;
  useEffect(() => {
    if (!isOpen || !opener) return;
    return () => {
      if (focused() === document.body) opener.focus({ preventScroll: true });
    };
  }, [isOpen, opener]);
}

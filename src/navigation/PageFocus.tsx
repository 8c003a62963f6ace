import { useEffect, useRef, type ReactElement } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import { useFocusReturn } from '@/hooks/useFocusReturn';

interface PageProps {
  options: { title?: string };
  children: ReactElement;
}

/** A page that hides what opened it takes the focus, so that a screen reader names it, and gives it back when it goes. */
function FocusedPage({ options, children }: PageProps) {
  useFocusReturn(true);
  const view = useRef<View>(null);
  useEffect(() => {
    const { activeElement, body } = document;
    // A browser takes the focus from what is hidden a little later.
    const isLost = activeElement === body || !activeElement?.getClientRects().length;
    if (isLost) (view.current as unknown as HTMLElement | null)?.focus({ preventScroll: true });
  }, []);
  return (
    <View ref={view} role="region" aria-label={options.title} tabIndex={-1} style={styles.page}>
      {children}
    </View>
  );
}

/** For the navigators of a browser. Phones do it themselves. */
export const focusedPage =
  Platform.OS === 'web' ? (props: PageProps) => <FocusedPage {...props} /> : undefined;

const styles = StyleSheet.create({ page: { flex: 1, outlineStyle: 'solid', outlineWidth: 0 } });

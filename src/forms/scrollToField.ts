import { createContext } from 'react';
import type { View } from 'react-native';

/** Brings a field into sight. A browser finds the scrolling page by itself; on phones a `FormScroll` around the form does. */
export const ScrollToField = createContext((field: View) => {
  (field as Partial<Pick<Element, 'scrollIntoView'>>).scrollIntoView?.({ block: 'center' });
});

import { createContext } from 'react';
import type { View } from 'react-native';

/** Brings a field into sight. A browser finds the scrolling page by itself; on phones a `FormScroll` around the form does. */
export const ScrollToField = createContext((field: View) => {
  (field as Partial<Pick<Element, 'scrollIntoView'>>).scrollIntoView?.({ block: 'center' });
});

/** Where no text is typed, only a browser has a focus to give: the field's first control gets it. */
export const focusWithin = (field: View): void =>
  (field as Partial<Pick<Element, 'querySelector'>>)
    .querySelector?.<HTMLElement>('input, button, [tabindex="0"]')
    ?.focus();

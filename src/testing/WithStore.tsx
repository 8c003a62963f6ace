import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import { ReduxStore } from '@/services/handles';

/** The store that `startStore` has made, around what a test draws: as an element, or as a `wrapper`. */
export const WithStore = ({ children }: { children: ReactNode }) => (
  <Provider store={ReduxStore.current!}>{children}</Provider>
);

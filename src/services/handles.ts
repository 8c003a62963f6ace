import type { NavigationContainerRef, ParamListBase } from '@react-navigation/native';
import type { FlatList, ScrollView } from 'react-native';
import type { Store } from 'redux';

export interface Handle<T> {
  current: T | null;
}

/** The whole store's state. Filled by `store/types.ts`, so that what needs a handle needs no slice and no model. */
export interface AppState {}

/** The store, for code outside the screens. Set once, when the store is built. */
export const ReduxStore: Handle<Store<AppState>> = { current: null };

/** The navigation container, filled by the app root. */
export const NavigationRef: Handle<NavigationContainerRef<ParamListBase>> = { current: null };

interface Field {
  focus(): void;
  blur(): void;
}

/** The pager of the booking tunnel. */
export const PatAppointmentTunnelScrollView: Handle<Pick<ScrollView, 'scrollTo' | 'scrollToEnd'>> = {
  current: null,
};

/** The main search: its two fields, and its results as a list, a map and the sheet between them. */
export const PatHeaderMainSearchInputConsultationReason: Handle<Field> = { current: null };
export const refCitySearchBar: Handle<Field> = { current: null };
export const homeSearchResultRef: Handle<Pick<FlatList, 'scrollToIndex' | 'scrollToOffset'>> = {
  current: null,
};
export const homeSearchResultCurrentVisibleItem: Handle<number> = { current: null };
export const refListSearchResult: Handle<{
  handleScrollToIndex(index: number): void;
  setCurrentIndex(index: number): void;
}> = { current: null };
export const refMapSearchResult: Handle<{ handleFocusItemAtIndex(index: number): void }> = { current: null };
export const refBottomSheet: Handle<{ snapToIndex(index: number): void }> = { current: null };

import type { AnyAction, AnyRecord } from '@core/types';

// Slices that the store holds and no screen writes or reads yet.

export interface HomeRecentSearchState {
  recentSearch: unknown[];
}

export interface NavigationState {
  NAVIGATION_PROPS: AnyRecord;
}

export interface HomeAnimationsState {
  showSecondInput: boolean;
  showBackButton: boolean;
  bottomSheetAnimationEnabled: boolean;
}

const RECENT_SEARCHES = 3;

export const saveRecentSearch = (payload: unknown) => ({ type: 'SAVE_RECENT_SEARCH', payload });

export const homeRecentSearch = (
  state: HomeRecentSearchState = { recentSearch: [] },
  action: AnyAction,
): HomeRecentSearchState =>
  action.type === 'SAVE_RECENT_SEARCH'
    ? { recentSearch: [...state.recentSearch, action.payload].slice(-RECENT_SEARCHES) }
    : state;

export const setNavigationPageProps = (name: string, value: unknown) => ({
  type: 'SET_NAVIGATION_REDUCER_PAGE_PROPS',
  payload: { name, value },
});

export const navigationReducer = (
  state: NavigationState = { NAVIGATION_PROPS: {} },
  { type, payload }: AnyAction,
): NavigationState =>
  type === 'SET_NAVIGATION_REDUCER_PAGE_PROPS'
    ? { NAVIGATION_PROPS: { ...state.NAVIGATION_PROPS, [payload.name]: payload.value } }
    : state;

const homeAnimationFlags: Record<string, keyof HomeAnimationsState> = {
  SET_SHOW_SECOND_INPUT: 'showSecondInput',
  SET_SHOW_BACK_BUTTON: 'showBackButton',
  SET_BOTTOM_SHEET_ANIMATION_ENABLED: 'bottomSheetAnimationEnabled',
};

export const setShowSecondInput = (payload: boolean) => ({ type: 'SET_SHOW_SECOND_INPUT', payload });
export const setShowBackButton = (payload: boolean) => ({ type: 'SET_SHOW_BACK_BUTTON', payload });
export const setEnableAnimationBottomSheet = (payload: boolean) => ({
  type: 'SET_BOTTOM_SHEET_ANIMATION_ENABLED',
  payload,
});

export const HomeSearchAnimationReducer = (
  state: HomeAnimationsState = {
    showSecondInput: false,
    showBackButton: false,
    bottomSheetAnimationEnabled: false,
  },
  action: AnyAction,
): HomeAnimationsState => {
  const flag = homeAnimationFlags[action.type];
  return flag ? { ...state, [flag]: action.payload } : state;
};

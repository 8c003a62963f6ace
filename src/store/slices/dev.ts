import type { AnyAction, AnyRecord } from '@core/types';
import { CLEAN, cleanSlices } from './clean';

export interface DevState {
  APP: string | false;
  ENV: string | false;
  TEST: AnyRecord;
  CURRENT_SCREEN: string;
  /** True while the navigation is torn down; its return to false starts the app root again. */
  RESET_NAVIGATION: boolean;
  FEATURE_BRANCH_CURRENT_TICKET: string | false;
  FEATURE_BRANCH_CURRENT_DEPLOYMENT_KEY: string | false;
}

const SET_DEV_SETTING = 'SET_DEV_SETTING';
const RESET_NAVIGATION = 'RESET_NAVIGATION';

export const cleanDevReducer = cleanSlices;
export const setDevSetting = <Name extends keyof DevState>(name: Name, value: DevState[Name]) => ({
  type: SET_DEV_SETTING,
  payload: { name, value },
});
export const resetNavigation = (value: boolean) => ({ type: RESET_NAVIGATION, payload: { value } });

export const devActions = {
  SET_DEV_SETTING,
  RESET_NAVIGATION,
  CLEAN,
  cleanDevReducer,
  setDevSetting,
  resetNavigation,
};

const initialState: DevState = {
  APP: false,
  ENV: false,
  TEST: {},
  CURRENT_SCREEN: '',
  RESET_NAVIGATION: false,
  FEATURE_BRANCH_CURRENT_TICKET: false,
  FEATURE_BRANCH_CURRENT_DEPLOYMENT_KEY: false,
};

export function devReducer(state = initialState, action: AnyAction): DevState {
  switch (action.type) {
    case CLEAN:
      return initialState;
    case SET_DEV_SETTING:
      return { ...state, [action.payload.name]: action.payload.value };
    case RESET_NAVIGATION:
      return { ...state, RESET_NAVIGATION: action.payload.value };
    default:
      return state;
  }
}

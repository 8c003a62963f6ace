import type { AnyRecord } from '@core/types';
import { cleanSlices } from './clean';
import type { FilterSelection, FindImmediateTlcSettings, GlobalState } from './global';

// Apart from the slice, or the imports would go in a circle: the slice builds models, and models dispatch these.

export const cleanGlobalReducer = cleanSlices;
export const setAnythingInGlobalReducer = <Key extends keyof GlobalState>(
  key: Key,
  value: GlobalState[Key],
) => ({
  type: 'SET_ANYTHING',
  payload: { key, value },
});
export const filterAction = <Filter extends keyof FilterSelection>(
  filter: Filter,
  payload: FilterSelection[Filter],
) => ({
  type: 'FILTERS_ACTION',
  filter,
  payload,
});
export const deleteFilters = () => ({ type: 'DELETE_FILTERS' });
export const firstLaunchAction = (payload: boolean) => ({ type: 'APP_FIRST_LAUNCH', payload });
export const setAppVersion = (payload: string) => ({ type: 'LAST_APP_VERSION', payload });
export const setSelectedDocument = (payload: unknown) => ({ type: 'SET_SELECTED_DOCUMENT', payload });
export const setFindTlcSetting = <Name extends keyof FindImmediateTlcSettings>(
  name: Name,
  value: FindImmediateTlcSettings[Name],
) => ({
  type: 'SET_FIND_IMMEDIATE_TLC_SETTING',
  payload: { name, value },
});
export const resetFindTlcSetting = () => ({ type: 'RESET_FIND_IMMEDIATE_TLC_SETTING', payload: {} });
/** Without a value the setting flips. */
export const setTlcCameraSetting = (name: keyof FindImmediateTlcSettings['camera'], value?: boolean) => ({
  type: 'SET_TLC_CAMERA_SETTING',
  payload: { name, value },
});
export const resetTlcCameraSetting = () => ({ type: 'RESET_TLC_CAMERA_SETTING', payload: {} });
export const setIsInWaitingRoomForTlc = (value: unknown) => ({
  type: 'SET_IS_IN_WAITING_ROOM_FOR_TLC',
  payload: Boolean(value),
});
export const setFilterSpecialityForTlc = (payload: AnyRecord) => ({
  type: 'SET_SPECIALITY_FILTER_FOR_TLC',
  payload,
});
export const setFilterCityForTlc = (payload: unknown) => ({ type: 'SET_CITY_FILTER_FOR_TLC', payload });
export const setPractitionerForTlc = (card: AnyRecord | false) => ({
  type: 'SET_PRACTITIONER_FOR_TLC',
  payload: card && { ...card },
});
export const setCardForTlc = (cardId: unknown) => ({ type: 'SET_CARD_FOR_TLC', payload: { cardId } });
export const setHeaderRightButton = (name: string, value: boolean) => ({
  type: 'SET_HEADER_RIGHT_BUTTON',
  payload: { name, value },
});
export const logOpenTokInformation = (payload: AnyRecord) => ({ type: 'LOG_OT_INFO', payload });
export const connectionStatusAction = (payload: AnyRecord) => ({ type: 'SET_CONNECTION_STATUS', payload });
export const setUnreadDocuments = (payload: number) => ({ type: 'SET_UNREAD_DOCUMENTS', payload });

export const globalActions = {
  cleanGlobalReducer,
  setAnythingInGlobalReducer,
  filterAction,
  deleteFilters,
  firstLaunchAction,
  setAppVersion,
  setSelectedDocument,
  setFindTlcSetting,
  resetFindTlcSetting,
  setTlcCameraSetting,
  resetTlcCameraSetting,
  setIsInWaitingRoomForTlc,
  setFilterSpecialityForTlc,
  setFilterCityForTlc,
  setPractitionerForTlc,
  setCardForTlc,
  setHeaderRightButton,
  logOpenTokInformation,
  connectionStatusAction,
  setUnreadDocuments,
};

import type { AnyAction, Id } from '@core/types';

export interface DocumentsState {
  /** The profile whose documents the list shows; false for all profiles. */
  selectedUserId: Id | false;
}

const initialState: DocumentsState = { selectedUserId: false };

export const SET_DOCUMENTS_SELECTED_USER_ID = 'SET_DOCUMENTS_SELECTED_USER_ID';

export const setDocumentsUserSelectedId = (payload: Id | false) => ({
  type: SET_DOCUMENTS_SELECTED_USER_ID,
  payload,
});

export const documentsReducer = (state = initialState, action: AnyAction): DocumentsState =>
  action.type === SET_DOCUMENTS_SELECTED_USER_ID ? { ...state, selectedUserId: action.payload } : state;

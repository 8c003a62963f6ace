import type { ReactNode } from 'react';
import type { AnyAction, AnyRecord } from '@core/types';
import { CLEAN, cleanSlices } from './clean';

/** The entry of the root bottom sheet, which its host draws while `content` is present. */
export interface RootSheetEntry extends AnyRecord {
  content?: ReactNode;
  /** Whether the sheet is to be open; a hidden sheet keeps its content while it slides away. */
  triggerOpen?: boolean;
  /** The index in `snapPoints` of the height to move to, -1 for closed. */
  indexToSnap?: number;
  /** Heights as percentages of the screen, such as "50%". */
  snapPoints?: string[];
  isModal?: boolean;
  withKnob?: boolean;
  closeIcon?: boolean;
  noTop?: boolean;
  noBottom?: boolean;
  backgroundColor?: boolean;
  color?: string;
  /** The caller's own name for the sheet, to find out whether it is the open one. */
  key?: string;
}

/** One entry per overlay: false while it is closed, what its host shows while it is open. */
export interface OverlayState {
  modal: AnyRecord | false;
  toast: AnyRecord | false;
  actionSheet: AnyRecord | false;
  bottomSheet: AnyRecord | false;
  bottomSheetV2: RootSheetEntry | false;
  teleconsultation: AnyRecord | false;
  overlay: AnyRecord | false;
  feedback: AnyRecord | false;
  /** Tells that the login has expired. Apart from the other dialogs: what the broken flow still says can't replace it. */
  sessionExpiry: AnyRecord | false;
}

export const initialStateReducerOverlay: OverlayState = {
  modal: false,
  toast: false,
  actionSheet: false,
  bottomSheet: false,
  bottomSheetV2: false,
  teleconsultation: false,
  overlay: false,
  feedback: false,
  sessionExpiry: false,
};

export const showOverlay = (name: keyof OverlayState, data: AnyRecord = {}) => ({
  type: 'SHOW_OVERLAY',
  payload: { name, data },
});
export const hideOverlay = (name: keyof OverlayState) => ({
  type: 'HIDE_OVERLAY',
  payload: { name, data: false },
});
export const snapOverlayToIndex = (index: number) => ({ type: 'SNAP_OVERLAY', payload: { index } });
export const killBottomSheet = () => ({ type: 'KILL_BOTTOM_SHEET' });
export const cleanOverlayReducer = cleanSlices;

export const overlayActions = {
  showOverlay,
  hideOverlay,
  snapOverlayToIndex,
  killBottomSheet,
  cleanOverlayReducer,
};

const ROOT_SHEET = 'bottomSheetV2';

export function overlayReducers(state = initialStateReducerOverlay, action: AnyAction): OverlayState {
  switch (action.type) {
    case 'SHOW_OVERLAY': {
      const { data } = action.payload;
      const name: keyof OverlayState = action.payload.name;
      // A dialog takes over nothing of the last one, whose action would be confirmed under the new text.
      if (name === 'modal') return { ...state, modal: { ...data } };
      if (name !== ROOT_SHEET) return { ...state, [name]: { ...state[name], ...data } };
      // The root sheet takes over nothing of its own last entry, which would show in the next one.
      return {
        ...state,
        bottomSheetV2: { ...state.bottomSheet, ...data, triggerOpen: true, indexToSnap: 0 },
      };
    }
    case 'HIDE_OVERLAY': {
      const { name } = action.payload;
      if (name !== ROOT_SHEET) return { ...state, [name]: false };
      return { ...state, bottomSheetV2: { ...state.bottomSheetV2, triggerOpen: false, indexToSnap: -1 } };
    }
    case 'SNAP_OVERLAY':
      return { ...state, bottomSheetV2: { ...state.bottomSheetV2, indexToSnap: action.payload.index } };
    case 'KILL_BOTTOM_SHEET':
      return { ...state, bottomSheetV2: false };
    case CLEAN:
      return initialStateReducerOverlay;
    default:
      return state;
  }
}

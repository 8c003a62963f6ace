import type { AnyAction } from '@core/types';

/** Counts over the app's life on this device; they decide when it asks for feedback. */
export interface StatsState {
  tlcCount: number;
  appointmentCount: number;
  /** True once the patient was asked. */
  feedback: boolean;
}

const initialState: StatsState = { tlcCount: 0, appointmentCount: 0, feedback: false };

export const INCREMENT_APPOINTMENT_COUNT = 'increment_appointment_count';
export const INCREMENT_TLC_COUNT = 'increment_tlc_count';
export const SET_FEEDBACK = 'set_feedback';

export const incrementAppointment = () => ({ type: INCREMENT_APPOINTMENT_COUNT });
export const incrementTlc = () => ({ type: INCREMENT_TLC_COUNT });
export const setFeedbackApp = () => ({ type: SET_FEEDBACK });

export function statsReducer(state = initialState, action: AnyAction): StatsState {
  switch (action.type) {
    case INCREMENT_APPOINTMENT_COUNT:
      return { ...state, appointmentCount: state.appointmentCount + 1 };
    case INCREMENT_TLC_COUNT:
      return { ...state, tlcCount: state.tlcCount + 1 };
    case SET_FEEDBACK:
      return { ...state, feedback: true };
    default:
      return state;
  }
}

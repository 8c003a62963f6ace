import type { AnyAction, AnyRecord } from '@core/types';
import { CLEAN } from './clean';

/** One page of the booking. The tunnel's screen knows which picker shows the step of each name. */
export interface TunnelStep {
  /** Also the field of the state that receives the step's answer. */
  name: string;
  /** An answer decides what the later steps offer, so it clears theirs. */
  isBlocked?: boolean;
  withHeader?: boolean;
  shouldPopOnBack?: boolean;
  lockTunnel?: boolean;
  title?: string;
}

export interface TunnelState extends AnyRecord {
  /** The card of the practitioner or centre to book with. */
  item: AnyRecord;
  /** The steps from `minIndex` up to `maxIndex` (excluded) are on the screen. */
  minIndex: number | null;
  maxIndex: number | null;
  /** The pager's horizontal offset in pixels. */
  currentIndex: number | null;
  isNoPratPref: boolean;
  isPratInvisible: boolean;
  components: TunnelStep[];
  createdAppointment: AnyRecord | false;
  setup: AnyRecord;
  // The answers: empty records until their step is answered.
  consultationReason: AnyRecord;
  availability: AnyRecord;
  instructions: AnyRecord;
  patient: AnyRecord;
  speciality: AnyRecord;
  center: AnyRecord;
  practitioner: AnyRecord;
  serieBookingNoPratPreferences: boolean;
  /** The day that the availability step shows, as ISO text. */
  selectedDateAvailabilityPicker: string;
}

// The first row is never shown: page p of the tunnel shows the step at index p + 1.
export const practitionerTunnel: TunnelStep[] = [
  { name: 'loader' },
  { name: 'consultationReason', isBlocked: true },
  { name: 'availability' },
  { name: 'patient' },
];

export const centerTunnel: TunnelStep[] = [
  { name: 'loader' },
  { name: 'speciality', isBlocked: true },
  { name: 'consultationReason', isBlocked: true },
  { name: 'center', isBlocked: true },
  { name: 'practitioner', isBlocked: true },
  { name: 'availability' },
  { name: 'patient' },
];

const startOfToday = () => new Date(new Date().setHours(0, 0, 0, 0)).toISOString();

const initialState: TunnelState = {
  item: {},
  minIndex: null,
  maxIndex: null,
  currentIndex: null,
  isNoPratPref: false,
  isPratInvisible: false,
  components: [],
  createdAppointment: false,
  setup: {},
  consultationReason: {},
  availability: {},
  instructions: {},
  patient: {},
  speciality: {},
  center: {},
  practitioner: {},
  serieBookingNoPratPreferences: false,
  selectedDateAvailabilityPicker: startOfToday(),
};

function consultationReason(reason: AnyRecord) {
  const { consultationType } = reason;
  const selectedType = consultationType === 'PHYSICAL_OR_TELECONSULTATION' ? 'PHYSICAL' : consultationType;
  return { ...reason, date: Date.now(), selectedType, selected: true };
}

export function tunnelReducer(state = initialState, action: AnyAction): TunnelState {
  const { type, payload } = action;
  switch (type) {
    case CLEAN:
    case 'RESET_TUNNEL':
      return { ...initialState };
    case 'SET_TUNNEL_ITEM':
      return {
        ...state,
        item: payload,
        components: payload.type === 'CENTER' ? centerTunnel : practitionerTunnel,
        minIndex: state.isPresettingTunnel ? 0 : 1,
        maxIndex: state.isPresettingTunnel ? 1 : 2,
        currentIndex: 0,
      };
    case 'ADD_SELECTION':
      return {
        ...state,
        [action.field]: { ...(typeof payload === 'object' ? payload : {}), selected: true },
      };
    case 'CLEAN_SELECTION':
      return { ...state, ...Object.fromEntries(payload.map((name: string) => [name, {}])) };
    case 'SET_TUNNEL_DATA':
      return { ...state, [payload.key]: payload.item };
    case 'SET_TUNNEL_DATE':
      return { ...state, selectedDateAvailabilityPicker: payload };
    case 'SET_CONSULTATION_REASON':
      return { ...state, consultationReason: consultationReason(payload) };
    case 'VALIDATION_INSTRUCTIONS':
      return { ...state, instructions: { ...state.instructions, validate: payload, selected: true } };
    case 'SETUP_TUNNEL':
      return { ...state, setup: payload };
    default:
      return state;
  }
}

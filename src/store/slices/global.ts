import { AppState } from 'react-native';
import type { AnyAction, AnyRecord } from '@core/types';
import { CardHcd } from '@/models/CardHcd';
import { Speciality } from '@/models/Speciality';
import { CLEAN } from './clean';

export * from './globalActions';

/** The choices of an immediate teleconsultation, step by step; false until a step is answered. */
export interface FindImmediateTlcSettings {
  /** The time of the last reset, true when freshly built, false since the first setting. */
  reset: number | boolean;
  city: AnyRecord | false;
  speciality: Speciality | false;
  isInWaitingRoom: boolean;
  practitioner: CardHcd;
  instructions: AnyRecord | boolean;
  patient: AnyRecord | false;
  consultationReason: AnyRecord | false;
  /** The payment card; true when no payment is due. */
  card: AnyRecord | boolean;
  requirements: AnyRecord | boolean;
  camera: {
    /** True for the front camera. */
    cameraPosition: boolean;
    publishVideo: boolean;
    publishAudio: boolean;
    isUploadingDocument: boolean;
  };
  instruction: { conditionsTLC: boolean; conditionsOfUse: boolean };
}

/** One row of a filter's table, as the practitioner search stores its choices. */
export interface FilterChoice {
  label: string;
  key: string;
  /** Drawn behind the label. */
  icon?: { type: string; name: string; size: number };
  /** The picked date; a text after a restart. */
  date?: Date | string;
}

/**
 * The choices of a search's filters. The main search stores keys here; the practitioner search keeps whole rows to
 * itself, and an empty text where nothing is chosen. It once stored them here as well: whoever reads them meets both.
 */
export interface FilterSelection {
  tlc: string | FilterChoice;
  availabilities: string | FilterChoice;
  patient: string | FilterChoice;
  honorary: string[] | string | FilterChoice;
  language: (string | FilterChoice)[];
  thirdPartyFilter: string | null;
}

export interface GlobalState extends FilterSelection {
  appState: string;
  orientation: string;
  firstLaunch: boolean;
  /** Version and over-the-air version that started last. */
  lastAppVersion: string | false;
  isRestarting?: boolean;
  headerRightButtons: Record<string, boolean>;
  showBottomTab: boolean;
  videoStream: { openTokInformation: AnyRecord };
  findImmediateTlc: FindImmediateTlcSettings;
  selectedDocument: AnyRecord | false;
  documentChooseFromKelvoLibrary: boolean;
  unreadDocuments: number;
  connectionStatus: {
    /** The platform's API answers. */
    internal: boolean;
    /** The device reaches the internet. */
    external: boolean;
    sslPinningValid: boolean;
    /** The platform's own search answers; suggestions otherwise come from the search service. */
    nodeAlgolia: boolean;
  };
}

const noFilters: FilterSelection = {
  tlc: 'ALL',
  availabilities: 'ALL',
  patient: 'ALL',
  honorary: [],
  language: [],
  thirdPartyFilter: null,
};

const initialFindImmediateTlc: FindImmediateTlcSettings = {
  reset: true,
  city: false,
  speciality: false,
  isInWaitingRoom: true,
  practitioner: new CardHcd(),
  instructions: false,
  patient: false,
  consultationReason: false,
  card: false,
  requirements: false,
  camera: { cameraPosition: true, publishVideo: true, publishAudio: true, isUploadingDocument: false },
  instruction: { conditionsTLC: false, conditionsOfUse: false },
};

export const initialStateGlobalReducer: GlobalState = {
  appState: AppState.currentState,
  orientation: 'PORTRAIT',
  firstLaunch: true,
  lastAppVersion: false,
  ...noFilters,
  headerRightButtons: { avatar: true, documents: false },
  showBottomTab: true,
  videoStream: { openTokInformation: { oTStatus: 'STREAM_DESTROYED' } },
  findImmediateTlc: initialFindImmediateTlc,
  selectedDocument: false,
  documentChooseFromKelvoLibrary: false,
  unreadDocuments: 0,
  connectionStatus: { internal: true, external: true, sslPinningValid: true, nodeAlgolia: true },
};

const isRecord = (value: unknown) => typeof value === 'object' && !Array.isArray(value);

function changeFindImmediateTlc(
  state: FindImmediateTlcSettings,
  { type, payload }: AnyAction,
): FindImmediateTlcSettings {
  switch (type) {
    case 'SET_FIND_IMMEDIATE_TLC_SETTING': {
      const { value } = payload;
      const name: keyof FindImmediateTlcSettings = payload.name;
      // A record joins the one before it: a later answer may hold fewer fields.
      return {
        ...state,
        [name]: isRecord(value) ? { ...(state[name] as AnyRecord), ...value } : value,
        reset: false,
      };
    }
    case 'RESET_FIND_IMMEDIATE_TLC_SETTING':
      return { ...initialFindImmediateTlc, reset: Date.now() };
    case 'SET_TLC_CAMERA_SETTING': {
      const name: keyof FindImmediateTlcSettings['camera'] = payload.name;
      return { ...state, camera: { ...state.camera, [name]: payload.value ?? !state.camera[name] } };
    }
    case 'RESET_TLC_CAMERA_SETTING':
      return { ...state, camera: initialFindImmediateTlc.camera };
    case 'SET_IS_IN_WAITING_ROOM_FOR_TLC':
      return { ...state, isInWaitingRoom: payload };
    case 'SET_SPECIALITY_FILTER_FOR_TLC':
      return { ...state, speciality: new Speciality(payload) };
    case 'SET_CITY_FILTER_FOR_TLC':
      return { ...state, city: payload };
    case 'SET_PRACTITIONER_FOR_TLC': {
      const practitioner = new CardHcd(payload);
      const isAtOther = practitioner.center.id !== state.practitioner.center.id;
      // Some only take patients whom their centre knows: who was chosen for another one is to be chosen again.
      const patient = isAtOther && practitioner.isPratLimitTlcToKnownPatient() ? false : state.patient;
      const { practitionerId } = state.practitioner.professional;
      const isSame = !isAtOther && practitioner.professional.practitionerId === practitionerId;
      // Another one may have another price, for which the patient agrees to pay with this card.
      return { ...state, practitioner, patient, card: isSame && state.card };
    }
    default:
      return state;
  }
}

export function globalReducer(state = initialStateGlobalReducer, action: AnyAction): GlobalState {
  const { type, payload } = action;
  switch (type) {
    case CLEAN:
      return initialStateGlobalReducer;
    case 'SET_ANYTHING':
      return { ...state, [payload.key]: payload.value };
    case 'FILTERS_ACTION':
      return { ...state, [action.filter]: payload };
    case 'DELETE_FILTERS':
      return { ...state, ...noFilters };
    case 'APP_FIRST_LAUNCH':
      return { ...state, firstLaunch: payload };
    case 'LAST_APP_VERSION':
      return { ...state, lastAppVersion: payload };
    case 'SET_SELECTED_DOCUMENT':
      return { ...state, selectedDocument: payload };
    case 'SET_HEADER_RIGHT_BUTTON':
      return { ...state, headerRightButtons: { ...state.headerRightButtons, [payload.name]: payload.value } };
    case 'LOG_OT_INFO':
      return { ...state, videoStream: { openTokInformation: payload } };
    case 'SET_CONNECTION_STATUS':
      return { ...state, connectionStatus: { ...state.connectionStatus, ...payload } };
    case 'SET_UNREAD_DOCUMENTS':
      return { ...state, unreadDocuments: payload };
    default: {
      const findImmediateTlc = changeFindImmediateTlc(state.findImmediateTlc, action);
      return findImmediateTlc === state.findImmediateTlc ? state : { ...state, findImmediateTlc };
    }
  }
}

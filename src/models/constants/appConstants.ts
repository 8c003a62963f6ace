import { t } from '@/services/translation';
import { ownNames } from './ownNames';

const documentCategories = [
  'MEDICAL_CERTIFICATE',
  'BIOLOGICAL_ANALYSIS',
  'REPORT',
  'MEDICAL_IMAGING',
  'PREVENTION',
  'PRESCRIPTION',
  'COMPLEMENTARY_PRESCRIPTION',
  'SICK_LEAVE',
  'OTHER',
] as const;

const signal = <Name extends string>(name: Name, value: boolean) => ({ name, value, pro: false }) as const;

/** The app's own tables. Where a value equals one of the platform's, the text is the same in both. */
export const AppConstants = {
  PRACTITIONER: 'practitioner',
  CENTER: 'center',

  TLC_STATUS: ownNames(
    'STARTED',
    'PENDING',
    'WAITING',
    'FINISHED',
    'PATIENT_EXPIRED',
    'CANCELLED',
    'REFUSED',
    'PATIENT_FINISHED',
    'PATIENT_CANCELLED',
    'EXPIRED',
  ),
  TLC_PAYMENT_STATUS: ownNames(
    'WITHOUT_PAYMENT',
    'WAITING_PAYMENT',
    'WAITING_STRIPE',
    'WAITING_STRIPE_ERROR',
    'PAYED',
    'PAYMENT_ERROR',
    'INTERNAL_ERROR',
    'TO_CAPTURE',
    'PREAUTHORIZATION_KO',
    'MISSED',
  ),
  OPEN_TOK_STATUS: ownNames('STREAM_CREATED', 'STREAM_CONNECTED', 'STREAM_DESTROYED', 'STREAM_DISCONNECTED'),

  TLC_UPLOADING_DOCUMENT: 'TLC_UPLOADING_DOCUMENT',
  TLC_NO_SOUND: 'TLC_NO_SOUND',
  TLC_NO_VIDEO: 'TLC_NO_VIDEO',
  /** Sound and video signals name the absence: true means off. */
  KELVO_TLC_SIGNALS: {
    IS_UPLOADING_DOCUMENT: signal('TLC_UPLOADING_DOCUMENT', true),
    IS_NOT_UPLOADING_DOCUMENT: signal('TLC_UPLOADING_DOCUMENT', false),
    HAS_SOUND: signal('TLC_NO_SOUND', false),
    HAS_NO_SOUND: signal('TLC_NO_SOUND', true),
    HAS_VIDEO: signal('TLC_NO_VIDEO', false),
    HAS_NO_VIDEO: signal('TLC_NO_VIDEO', true),
  },

  PATIENT_LIMITATION: ownNames('CENTER', 'PUBLIC'),
  CONSTANTS_ICONS: { webcam: { name: 'videocam', type: 'Ionicon' } },
  CONSTANTS_ICONS_TYPES: ownNames('MaterialCommunityIcons', 'FontAwesome', 'Ionicon'),

  /** The page size of short lists. */
  API_LIMIT: { GLOBAL: 10 },
  CONTACT: { SUPPORT: 'support', BANK: 'bank' },
  HTTP_ERROR_STATUS: ownNames('UNAUTHORIZED'),

  /** What a document is uploaded for. */
  DOCUMENT_CONTEXT: {
    CREATE_DOC: 'create_doc',
    TLC: 'tlc',
    PRO: { PATIENT_DETAILS: 'patient_details' },
    PAT: { APPOINTMENT: 'appointment', SHARE_PRESCRIPTION: 'share_prescription' },
  },
  DOCUMENT_CATEGORIES: documentCategories.map((key) => ({ key, text: t(`DOCUMENT_TYPE_${key}`) })),
  DOCUMENT_DIRECTIONS: { ALL: 'all', SENT: 'sent', RECEIVED: 'received' },
  APPOINTMENTS_DIRECTION: { RDV: 'rdv', HISTORY: 'rdv_history' },

  // Shared with the practitioners' app; nothing reads them here.
  PERMISSIONS: { DENIED: 'denied', AUTHORIZED: 'authorized' },
  FILTERS: { LOCALIZATION: 'localization', SPECIALITY: 'speciality' },
  DEFAULT_USER_CATEGORY: { key: 'ALL', text: t('DEFAULT_USER_CATEGORY') },
  DEFAULT_DOCUMENTS_CATEGORY: { key: 'ALL', text: t('DEFAULT_DOCUMENTS_CATEGORY') },
  USER_TYPE: [
    { key: 'PRO', text: t('ROLE_PRACTITIONER') },
    { key: 'PATIENT', text: t('patient') },
  ],
  AGENDA_SETTINGS: { DEFAULT_AGENDA_DISPLAY_DURATION: 15 },
  MOBILE_PRO: 'mobile_pro',
  ABSENCE: 'ABSENCE',
} as const;

/** The steps of the checklist before an immediate teleconsultation; each but the last is also the key of its answer. */
export const TlcStepId = {
  INSTRUCTION: 'instruction',
  PATIENT_CHOICE: 'patient',
  CONSULTATION_REASON: 'consultationReason',
  CARD: 'card',
  TECHNICAL_REQUIREMENTS: 'requirements',
  START_TLC: 'start_tlc',
} as const;
export type TlcStepId = (typeof TlcStepId)[keyof typeof TlcStepId];

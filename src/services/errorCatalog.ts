import { AppConstants } from '@/models/constants/appConstants';
import { t, type TextKey } from '@/services/translation';
import type { AnyRecord, RequestFailure } from '@core/types';

const { CONTACT } = AppConstants;
type Contact = (typeof CONTACT)[keyof typeof CONTACT];

/** A failure as the user reads it, its code, and whom to turn to: the support line when absent. */
export type ErrorCatalogEntry = readonly [message: string, code: string | number, contact?: Contact];

const entry = (key: TextKey, code: string | number): ErrorCatalogEntry => [t(key), code];

/**
 * The payment provider's decline and error codes in capitals, each with whom to turn to.
 * The codes that users quote count from "s_500" in this order: new ones go to the end.
 */
const declineContacts = {
  GENERIC_DECLINE: CONTACT.BANK,
  CARD_NOT_SUPPORTED: CONTACT.BANK,
  CARD_VELOCITY_EXCEEDED: CONTACT.BANK,
  CURRENCY_NOT_SUPPORTED: CONTACT.BANK,
  DO_NOT_HONOR: CONTACT.BANK,
  FRAUDULENT: CONTACT.BANK,
  INSUFFICIENT_FUNDS: CONTACT.BANK,
  AMOUNT_TOO_LARGE: CONTACT.SUPPORT,
  AMOUNT_TOO_SMALL: CONTACT.SUPPORT,
  CARD_DECLINE_RATE_LIMIT_EXCEEDED: CONTACT.BANK,
  CARD_DECLINED: CONTACT.BANK,
  CHARGE_ALREADY_CAPTURED: CONTACT.SUPPORT,
  CHARGE_DISPUTED: CONTACT.SUPPORT,
  CHARGE_EXPIRED_FOR_CAPTURE: CONTACT.SUPPORT,
  EMAIL_INVALID: CONTACT.BANK,
  INCORRECT_ADDRESS: CONTACT.BANK,
  INVALID_CARD_TYPE: CONTACT.BANK,
  INVALID_CHARGE_AMOUNT: CONTACT.SUPPORT,
  PAYMENT_INTENT_ACTION_REQUIRED: CONTACT.BANK,
  PAYMENT_INTENT_AUTHENTICATION_FAILURE: CONTACT.SUPPORT,
  PAYMENT_INTENT_INCOMPATIBLE_PAYMENT_METHOD: CONTACT.SUPPORT,
  PAYMENT_INTENT_INVALID_PARAMETER: CONTACT.SUPPORT,
  PAYMENT_INTENT_PAYMENT_ATTEMPT_FAILED: CONTACT.SUPPORT,
  PAYMENT_INTENT_UNEXPECTED_STATE: CONTACT.SUPPORT,
  PAYMENT_METHOD_UNACTIVATED: CONTACT.SUPPORT,
  PAYMENT_METHOD_UNEXPECTED_STATE: CONTACT.SUPPORT,
  SETUP_ATTEMPT_FAILED: CONTACT.SUPPORT,
  SETUP_INTENT_AUTHENTICATION_FAILURE: CONTACT.SUPPORT,
  SETUP_INTENT_INVALID_PARAMETER: CONTACT.SUPPORT,
  SETUP_INTENT_UNEXPECTED_STATE: CONTACT.SUPPORT,
  PROCESSING_ERROR: CONTACT.BANK,
  AUTHENTICATION_REQUIRED: CONTACT.SUPPORT,
  EXPIRED_CARD: CONTACT.BANK,
  INCORRECT_NUMBER: CONTACT.BANK,
  INCORRECT_CVC: CONTACT.BANK,
  INCORRECT_ZIP: CONTACT.BANK,
  INVALID_CVC: CONTACT.BANK,
  INVALID_EXPIRY_MONTH: CONTACT.BANK,
  INVALID_EXPIRY_YEAR: CONTACT.BANK,
  INVALID_NUMBER: CONTACT.BANK,
  UNSYNCHRONIZED_CARD: CONTACT.SUPPORT,
} as const satisfies Partial<Record<TextKey, Contact>>;

const cardDeclines = Object.fromEntries(
  Object.entries(declineContacts).map(([name, contact], index) => [
    name,
    [t(name), `s_${500 + index}`, contact],
  ]),
) as unknown as Record<keyof typeof declineContacts, ErrorCatalogEntry>;

/** Every failure that has a message of its own. Support tells them apart by domain: codes repeat across these. */
export const errorCatalog = {
  GLOBAL: {
    SERVER_ERROR: entry('server_error', 1),
    API_CALL_ERROR: entry('api_call_error', 2),
  },
  AUTH: {
    RESENT_CONFIRMATION: entry('ERROR_RESEND_CONFIRMATION', 'auth_1'),
    CHANGE_PHONE_NUMBER: entry('PHONE_NUMBER_UNKNOWN_ERROR', 'change_phone_1'),
    CHANGE_EMAIL_PASSWORD_CHECK: entry('CHANGE_EMAIL_PASSWORD_CHECK', 'auth_2'),
    CHANGE_EMAIL_EMAIL_CHECK: entry('CHANGE_EMAIL_EMAIL_CHECK', 'auth_3'),
    RESET_PASSWORD_ERROR: entry('RESET_PASSWORD_ERROR', 'auth_4'),
    NO_ACCOUNT: entry('NO_ACCOUNT_WITH_EMAIL_AND_PHONE', 80),
  },
  PAYMENT: {
    CANT_ADD_THIS_CARD: entry('payments_create_error', 11),
    STRIPE_SETUP_INTENT_CLIENT_SECRET: entry('payments_create_error', 12),
    ERROR_VALIDATING_TFA_SCA: entry('payments_create_error', 13),
    STRIPE_CREATE_PAYMENT_INTENT: entry('STRIPE_CREATE_PAYMENT_INTENT', 14),
    STRIPE_CONFIRM_PAYMENT_INTENT: entry('STRIPE_CONFIRM_PAYMENT_INTENT', 15),
    STRIPE_AUTHENTICATE_PAYMENT_INTENT: entry('STRIPE_AUTHENTICATE_PAYMENT_INTENT', 16),
    CANT_CHARGE: entry('CHARGE_PAYMENT_ERROR', 17),
    ...cardDeclines,
  },
  PROFILES: {
    CANT_ADD: entry('profile_error_adding', 21),
    CANT_DELETE: entry('profile_error_deleting', 22),
    CANT_UPDATE: entry('profile_error_updating', 23),
  },
  TLC: {
    CANT_CREATE: entry('error_creating_tlc', 310),
    NO_CARD: entry('selectACardError', 311),
    NO_PRACTITIONER: entry('no_practitioner', 312),
    NO_CENTER_ID: entry('no_center_id', 313),
    NO_PAYMENT_INFORMATION: entry('no_payment_informations', 314),
    PRAT_NOT_AVAILABLE: entry('TLC_PRAT_NOT_AVAILABLE', 315),
    PING_FAIL: entry('TLC_PING_FAIL', 316),
    CANT_UPDATE: entry('TLC_CANT_UPDATE', 317),
    CANT_GET_LIST: entry('TLC_CANT_GET_LIST', 319),
    TLC_PRICE_CHANGED: entry('TLC_PRICE_CHANGED', 320),
  },
  DOCUMENTS: {
    CANT_SHARE: entry('error_sharing_document', 41),
    CANT_DOWNLOAD: entry('error_download_file', 42),
    CANT_PICK_FILE: entry('error_picking_up_file', 43),
    OVERSIZE: entry('DOCUMENT_OVERSIZE', 44),
    SHARE_TO_PHARMACY: entry('DOC_SHARE_TO_ERROR', 45),
  },
  APPOINTMENT: {
    CANT_CREATE: entry('RDV_CANT_CREATE', 43),
    CANT_GETONE: entry('RDV_CANT_GET', 44),
    CANT_GET_KNOWN_PATIENT: entry('RDV_CANT_GET_KNOWN_PATIENT', 44),
    CANT_DELETE: entry('RDV_CANT_DELETE', 45),
    CANT_UPDATE: entry('RDV_CANT_UPDATE', 46),
    CANT_WARN_WITHDRAWAL: entry('RDV_CANT_WARN_WITHDRAWAL', 47),
  },
  PRO_TLC: {
    CANT_UPDATE_AGENDA_SETTINGS_TOGGLE_TLC_IMMEDIAT: entry('error_toggling_tlc_immediat', 51),
    FEEDBACK_POST_FAIL: entry('TLC_FEEDBACK_ERROR', 52),
    PRO_CONTACT_SUPPORT: entry('PRO_CONTACT_SUPPORT_FAILED', 53),
  },
  LOGIN: {
    AUTH_ERROR_001: entry('invalid_username_or_password', 80),
    USER_TEMPORARILY_BLOCKED: entry('USER_TEMPORARILY_BLOCKED', 81),
    USER_BLOCKED: entry('USER_BLOCKED', 82),
  },
  FAVORITE: {
    CANT_CREATE_FAVORITE: entry('CANT_CREATE_FAVORITE', 90),
    CANT_DELETE_FAVORITE: entry('CANT_DELETE_FAVORITE', 91),
    CANT_CREATE_REFERRING: entry('CANT_CREATE_REFERRING', 92),
    CANT_DELETE_REFERRING: entry('CANT_DELETE_REFERRING', 93),
  },
  REPORT: {
    FEEDBACK_APPOINTMENT_ERROR: entry('FEEDBACK_APPOINTMENT_ERROR', 100),
    FEEDBACK_POST_FAIL: entry('TLC_FEEDBACK_ERROR', 101),
    PRO_CONTACT_SUPPORT: entry('PRO_CONTACT_SUPPORT_FAILED', 102),
  },
};

const paymentEntry = (code: string): ErrorCatalogEntry =>
  (errorCatalog.PAYMENT as Record<string, ErrorCatalogEntry>)[code.toUpperCase()] ??
  errorCatalog.PAYMENT.GENERIC_DECLINE;

/** The entry of a payment request that the platform refused. */
export function getPaymentApiErrorObject(
  failure: Partial<RequestFailure> | null | undefined,
  byDefault = 'GENERIC_DECLINE',
): ErrorCatalogEntry {
  return paymentEntry(String(failure?.subCodes?.[0] ?? byDefault));
}

/** The entry of a failure of the payment provider's own SDK. */
export function getStripeApiErrorObject(failure: AnyRecord | null | undefined): ErrorCatalogEntry {
  return paymentEntry(String(failure?.userInfo?.['com.stripe.lib:StripeErrorCodeKey'] ?? 'GENERIC_DECLINE'));
}

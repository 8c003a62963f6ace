import { AppConstants } from '@/models/constants/appConstants';
import type { ErrorCatalogEntry } from '@/services/errorCatalog';
import { commonReason } from '@/services/failures';
import { ReduxStore } from '@/services/handles';
import { concat } from '@/services/strings';
import { t } from '@/services/translation';
import { hideOverlay, showOverlay, type RootSheetEntry } from '@/store/slices/overlay';
import type { AnyRecord } from '@core/types';

type Callback = () => void;

export interface ErrorOptions extends AnyRecord {
  message?: string;
  code?: string | number;
  /** True shows nothing. */
  withoutAlert?: boolean;
  /** Runs in place of hiding the dialog; it hides the dialog itself. */
  onConfirm?: unknown;
  modalProps?: AnyRecord;
  /** The failure behind the message, under `e`. */
  data?: AnyRecord;
}

const ifFunction = (name: string, value: unknown) => (typeof value === 'function' ? { [name]: value } : {});

/** Counts the dialogs, each of which takes the place of the last: whoever hides one must not hide a later one. */
let newestDialog = 0;

export function showModal(properties?: AnyRecord): void {
  newestDialog += 1;
  ReduxStore.current?.dispatch(showOverlay('modal', { showModal: true, ...properties }));
}

export function hideModal(): void {
  ReduxStore.current?.dispatch(hideOverlay('modal'));
}

/** Keeps every touch away while a request runs that can't be called off. Gives what ends the wait. */
export function showWaiting(): () => void {
  showModal({ loader: true });
  const waiting = newestDialog;
  return () => {
    if (newestDialog === waiting) hideModal();
  };
}

/** Opens the root sheet. Gives what closes it, and leaves a sheet alone that was opened since. */
export function openSheet(entry: RootSheetEntry): () => void {
  ReduxStore.current?.dispatch(showOverlay('bottomSheetV2', entry));
  return () => {
    const sheet = ReduxStore.current?.getState().overlay.bottomSheetV2;
    if (sheet && sheet.content === entry.content) ReduxStore.current?.dispatch(hideOverlay('bottomSheetV2'));
  };
}

export function displayMessage(
  mainTxt?: string | null,
  onPress?: unknown,
  onClose?: unknown,
  properties?: AnyRecord,
): void {
  if (!mainTxt) return;
  showModal({ mainTxt, ...ifFunction('onPress', onPress), ...ifFunction('onClose', onClose), ...properties });
}

/** A dialog with one button. Without callbacks, the button and a tap outside both close it. */
export const messageError = displayMessage;

/** Takes away the dialog that says one of these, as it is no longer true. Gives whether it was still in front. */
export function withdrawMessage(...texts: string[]): boolean {
  const modal = ReduxStore.current?.getState().overlay.modal;
  const isShown = Boolean(modal && texts.includes(modal.mainTxt));
  if (isShown) hideModal();
  return isShown;
}

/** A question with two buttons. The callback runs before the dialog hides; one that it opens takes the place of this. */
export function messageConfirm(
  text: string,
  onConfirm?: Callback | null,
  onCancel?: Callback | null,
  options?: AnyRecord,
): void {
  const thenHide = (callback: unknown) => () => {
    const question = newestDialog;
    if (typeof callback === 'function') callback();
    if (newestDialog === question) hideModal();
  };
  showModal({
    mainTxt: options?.noTraduction === true ? text : t(text),
    onPress: thenHide(onConfirm),
    dualButton: true,
    onClose: thenHide(onCancel),
    ...options,
    title: options?.title ?? t('please_confirm'),
  });
}

/** `type` decides the look, also when absent: then the toast tells of a success, whatever the options say. */
export function messageToast(message: string, options?: AnyRecord, type?: string): void {
  ReduxStore.current?.dispatch(showOverlay('toast', { message, ...options, type }));
}

export function messageSuccess(message: string, onEnd?: Callback, options?: AnyRecord): void {
  messageToast(message, { ...options, ...(onEnd && { options: { onEnd } }) });
}

function failureDetails(failure: AnyRecord | undefined): string {
  const subCodes = Array.isArray(failure?.subCodes) ? failure.subCodes.join('-') : undefined;
  return concat([failure?.code, subCodes, failure?.message], ' - ');
}

/**
 * The dialog of a catalogue entry; the failure under `data.e` has the word when it is no refusal.
 * Only its button closes it; `onConfirm`, when given, is all that the button does.
 */
export function error(entry?: unknown, options: ErrorOptions = {}): void {
  const [text, rowCode, contact] = Array.isArray(entry) ? (entry as unknown[]) : [];
  const { onConfirm } = options;
  const hasConfirm = typeof onConfirm === 'function';
  if (options.withoutAlert === true && !hasConfirm) return;

  const name = options.message ?? (typeof text === 'string' ? text : t('unknownError'));
  const values = {
    // The sentence ends after its code.
    errorName: name.replace(/\.$/, ''),
    errorCode: String(rowCode ?? options.code ?? -1),
  };
  const details = failureDetails(options.data?.e);
  messageError(
    commonReason(options.data?.e) ?? t(contact === AppConstants.CONTACT.BANK ? 'errorBank' : 'error', values),
    hasConfirm ? onConfirm : hideModal,
    () => {},
    {
      canDismiss: false,
      ...options.modalProps,
      ...(details.trim() && { subTxt: t('ERROR_MORE_DETAILS', { ERROR_STRING: details }) }),
    },
  );
}

/** Shows a caught exception as the entry of the catalogue that says it best. */
export function onError(exception: AnyRecord | null | undefined, entry: ErrorCatalogEntry): void {
  error(entry, {
    message: entry[0],
    data: { e: exception, errorMessage: exception?.message },
    onConfirm: hideModal,
  });
}

export { get as isset } from '@core/utils/records';

/** "#ff8000" at 50 percent is "rgba(255,128,0,0.5)". */
export function uiConvertHexColorWithOpacity(color: string, opacity: number): string {
  const channels = [1, 3, 5].map((start) => Number.parseInt(color.slice(start, start + 2), 16));
  return `rgba(${[...channels, opacity / 100].join(',')})`;
}

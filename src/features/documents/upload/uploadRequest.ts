import type { AnyRecord, Id } from '@core/types';
import { getEnv } from '@/config/getEnv';
import { AppConstants } from '@/models/constants/appConstants';
import type { DocumentDestination, DocumentPlace } from '@/models/operations/documents';
import type { DocumentUploadParams } from '@/navigation/routeParams';
import type { BackgroundUploadOptions } from '@/platform/upload/types';
import { getPlatform, isPlatformAndroid } from '@/services/device';

const { DOCUMENT_CONTEXT, TLC_STATUS } = AppConstants;

/** The largest file that the platform takes, in bytes. */
export const LARGEST_FILE = 20_000_000;

/** A teleconsultation takes documents once it has started. Before that they go to its appointment, if there is one. */
export function uploadPlace(params: DocumentUploadParams): DocumentPlace {
  const { context, centersTree, appointment, videoSession } = params;
  if (centersTree?.length || context === DOCUMENT_CONTEXT.CREATE_DOC) return {};
  if (context !== DOCUMENT_CONTEXT.TLC) return { appointmentId: appointment?.id };
  const { id, appointmentId, videoSessionStatus } = videoSession ?? {};
  return appointmentId && videoSessionStatus !== TLC_STATUS.STARTED ? { appointmentId } : { sessionId: id };
}

export function buildUploadUri({ sessionId, appointmentId }: DocumentPlace): string {
  let place = '';
  if (appointmentId) place = `appointments/${encodeURIComponent(appointmentId)}/`;
  if (sessionId) place = `video-sessions/${encodeURIComponent(sessionId)}/`;
  return `${getEnv('URL')}/pat/${place}documents`;
}

/** Android's upload service takes a path where the others take an address. */
export const formatFileUri = (uri: string): string =>
  isPlatformAndroid() ? uri.replace('file://', '') : uri;

export interface DocumentValues {
  profileId?: Id;
  category?: string;
  /** The centre that gets the document next. */
  centerId?: Id;
}

/** The texts that go with the file. The platform knows the patient of an appointment and of a teleconsultation. */
export function uploadParameters(
  { sessionId, appointmentId }: DocumentPlace,
  { profileId, category = '', centerId }: DocumentValues,
  uri: string,
): Record<string, string> {
  const file = formatFileUri(uri);
  if (sessionId) return { file, category, videoSessionId: String(sessionId) };
  if (appointmentId) return { file, category, appointmentId: String(appointmentId) };
  return { document: JSON.stringify({ profileId, category, centerId }), file };
}

export const getBackgroundUploadOptions = (
  url: string,
  parameters: Record<string, string>,
  token: string,
  { name, mimeType }: AnyRecord = {},
): BackgroundUploadOptions => ({
  url,
  headers: { Authorization: `Bearer ${token}` },
  file: { uri: parameters.file ?? '', name, mimeType },
  field: 'file',
  parameters,
});

/** Grows by tens, so that the button's text changes ten times and not with every packet. */
export function nextProgress(shown: number, percentage: number): number {
  const next = Math.ceil((percentage + 1) / 10) * 10;
  return next <= 100 ? next : shown;
}

const deviceAddresses: Record<string, RegExp> = {
  android: /^(content|file)/,
  ios: /^(\/private|file)/,
  web: /^blob:/,
};

/** Else the document is one of those that the platform holds. */
export const isDocumentSelectedFromDevice = (uri: unknown): boolean =>
  typeof uri === 'string' && (deviceAddresses[getPlatform()] ?? /^file/).test(uri);

/** Who gets a document with the form: the first centre, else the appointment's practitioner. */
export function destinationOf({ centersTree, appointment }: DocumentUploadParams): DocumentDestination {
  const [center] = centersTree ?? [];
  if (center) return { centerId: center.id };
  return {
    centerId: appointment?.centerId,
    appointmentId: appointment?.id,
    practitionerId: appointment?.practitionerId,
  };
}

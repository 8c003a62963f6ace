import { asyncActions } from '@core/serial/asyncActions';
import type { AnyRecord } from '@core/types';
import { apiPatDocumentsGetList } from '@/models/operations/documents';
import type { PickedFile } from '@/platform/filePicker/types';
import { serverNow } from '@/services/dates';
import { ReduxStore } from '@/services/handles';

/** What is being sent, and which documents the patient had before. */
export interface Attempt {
  /** Equal for the same file with the same answers to the same place. */
  key: string;
  category?: string;
  /** What the platform may call it: by the patient's name for the file, or by that of its copy on the device. */
  names: unknown[];
  startedAt: number;
  knownIds: Set<unknown>;
  /** Once the platform has said that it holds the document. */
  record?: AnyRecord;
}

/** A prescription is in no list before its live message has come. */
const sentIds = new Set<unknown>();
export const noteSent = (attempt: Attempt, record: AnyRecord): void => {
  attempt.record = record;
  sentIds.add(record.id);
};

export const startAttempt = (key: string, category: string | undefined, file: PickedFile): Attempt => ({
  key,
  category,
  names: [undefined, file.name, file.uri.split('/').at(-1)],
  startedAt: serverNow(),
  knownIds: new Set([
    ...sentIds,
    ...(ReduxStore.current?.getState().documents.items ?? []).map(({ id }) => id),
  ]),
});

/** By so much the clocks of a device and of the platform may differ. */
const CLOCK_TOLERANCE = 10 * 60_000;

/** The document of an earlier attempt, whose answer may have been lost. Fails when the platform can't tell. */
export async function findSent(attempt: Attempt): Promise<AnyRecord | undefined> {
  if (attempt.record || !ReduxStore.current) return attempt.record;
  const { items } = await asyncActions<{ items: AnyRecord[] }>(
    ReduxStore.current.dispatch,
    apiPatDocumentsGetList(),
  );
  return items.find(
    ({ id, category, name, creationDate, sharedInformation }) =>
      !attempt.knownIds.has(id) &&
      category === attempt.category &&
      attempt.names.includes(name) &&
      sharedInformation?.sourceUserType?.name !== 'PRO' &&
      new Date(creationDate).getTime() > attempt.startedAt - CLOCK_TOLERANCE,
  );
}

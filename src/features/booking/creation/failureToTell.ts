import type { Store } from 'redux';
import { unexplained } from '@core/rest/httpError';
import type { AnyRecord, Id } from '@core/types';
import { wasDoneAfterAll } from '@/models/session';
import type { RootState } from '@/store/types';

/**
 * What a failed booking has to say to the patient who sent it. Nothing to who has been signed out: that is told by
 * itself, and leaves nothing to choose. But a single request may be refused while the login holds.
 */
export async function failureToTell(
  { getState }: Store<RootState>,
  failure: AnyRecord,
  sender: Id | undefined,
): Promise<AnyRecord | undefined> {
  const isSignedIn =
    failure.status !== 401 || (await wasDoneAfterAll((account) => account.isLeaving !== true));
  if (!isSignedIn || getState().users.item?.id !== sender) return undefined;
  return failure.status === 401 ? unexplained({ status: 401, statusText: '' }) : failure;
}

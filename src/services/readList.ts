import { unexplained } from '@core/rest/httpError';
import { asyncActions } from '@core/serial/asyncActions';
import type { AnyAction, AnyRecord, CrudAction } from '@core/types';

/** The records of a list request, which leaves every slice alone. An answer without a list is a failure. */
export async function readList(
  dispatch: (action: AnyAction) => unknown,
  action: CrudAction,
): Promise<AnyRecord[]> {
  const answer = await asyncActions<{ items?: AnyRecord[] } | undefined>(dispatch, action);
  if (!Array.isArray(answer?.items)) throw unexplained();
  return answer.items;
}

import type { AnyAction, AnyRecord, CrudAction } from '../types';

/**
 * Sends one request and gives its answer to the caller alone: the slice of the resource keeps its state.
 * Never settles for a local change, nor for a search that a newer one replaces.
 */
export const asyncActions = <Answer = AnyRecord[string]>(
  dispatch: (action: AnyAction) => unknown,
  action: CrudAction,
): Promise<Answer> =>
  new Promise<Answer>((resolve, reject) => {
    dispatch({ ...action, updateStore: false, onSuccess: resolve, onError: reject });
  });

import { call, cancelled, put } from 'redux-saga/effects';
import { SUGGEST_SEARCH_SUCCESS, SUGGEST_SEARCH_VIA_BACKEND } from '../actions/actionTypes';
import { withDeadline } from '../rest/deadline';
import type { AnyAction } from '../types';
import type { SpecialWatchers, Worker } from '../workers/types';
import { rebalance, type Hit, type IndexResult } from './algolia';
import type { SuggestionOptions } from './suggestionsActions';

interface BackendSearch {
  payload: { query: string; options?: SuggestionOptions };
  abortSignal?: AbortSignal;
}

/** Each group of kinds is one request, so that both are answered at the same time. */
const kindGroups = [
  ['speciality', 'expertise'],
  ['practitioner', 'center'],
];

/** Who searches, where the web front that serves this page has given the tab a name. */
function searcherOfTab(): string | null | undefined {
  try {
    return globalThis.sessionStorage?.getItem('algoliaUid');
  } catch {
    // Reading the property itself throws where the patient blocks site data.
    return undefined;
  }
}

/** Asks the web front, which shares its quotas between the indices itself. */
export async function suggestionsViaBackend({
  payload: { query, options = {} },
  abortSignal,
}: BackendSearch): Promise<{ data: Hit[] }> {
  const userToken = searcherOfTab();
  const suffix = [
    options.isDemo ? '&isDemo' : '',
    userToken ? `&userToken=${encodeURIComponent(userToken)}` : '',
  ].join('');

  const answers = await Promise.all(
    kindGroups.map((kinds): Promise<IndexResult[]> => {
      const types = kinds.map((kind) => `&type=${kind}`).join('');
      const url = `${options.url ?? ''}/_search?q=${encodeURIComponent(query)}${types}${suffix}`;
      return withDeadline(abortSignal, async (signal) =>
        (await fetch(url, { signal, cache: 'no-store' })).json(),
      );
    }),
  );
  // The form of the body alone decides, not the status.
  if (
    !answers.every((results) => Array.isArray(results) && results.every(({ hits }) => Array.isArray(hits)))
  ) {
    throw new Error('The search gave no list of results.');
  }
  return rebalance(answers.flat());
}

export function* exportedSuggestionViaBackend(action: AnyAction): Worker {
  const abort = new AbortController();
  try {
    const search = { payload: action.payload, abortSignal: abort.signal };
    const { data }: { data: Hit[] } = yield call(suggestionsViaBackend, search);
    action.onSuccess?.(data);
    yield put({ type: SUGGEST_SEARCH_SUCCESS, payload: data });
  } catch (error) {
    action.onError?.(error);
    yield put({ type: `${action.type}_FAILED` });
  } finally {
    if (yield cancelled()) abort.abort();
  }
}

export const suggestionWatchers: SpecialWatchers = {
  [SUGGEST_SEARCH_VIA_BACKEND]: {
    kind: 'throttled',
    worker: (_client, action) => exportedSuggestionViaBackend(action),
  },
};

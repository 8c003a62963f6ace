import { withDeadline } from '../rest/deadline';
import { HttpError } from '../rest/httpError';
import { toQueryText } from '../rest/query';
import type { SearchServiceFactory } from './algolia';

/** The published HTTP interface of the search service. Without an application and its key it finds nothing. */
export const createAlgoliaClient: SearchServiceFactory = (appId, apiKey) => ({
  async search(queries) {
    if (!appId || !apiKey) return { results: [] };
    return withDeadline(undefined, async (signal) => {
      const answer = await fetch(`https://${appId}-dsn.algolia.net/1/indexes/*/queries`, {
        method: 'POST',
        headers: {
          'Content-Type': 'application/json',
          'X-Algolia-Application-Id': appId,
          'X-Algolia-API-Key': apiKey,
        },
        body: JSON.stringify({
          requests: queries.map(({ params, ...request }) => ({ ...request, params: toQueryText(params) })),
        }),
        signal,
      });
      const body = await answer.json();
      if (!answer.ok) throw new HttpError(body.message, answer.status, undefined, [], body);
      return body;
    });
  },
});

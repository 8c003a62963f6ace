import type { AnyRecord } from '../types';

export interface Hit extends AnyRecord {
  objectID?: string;
  objectType?: string;
  name?: string;
  firstName?: string;
  lastName?: string;
  shortName?: string;
  /** The query and the index that the hit came from. */
  _algolia?: { queryID?: string; index: string };
}

/** The answer of one index. */
export interface IndexResult {
  index: string;
  queryID?: string;
  hits: Hit[];
  /** How many of its hits may be shown. */
  balancedHits?: number;
}

export interface IndexQuery {
  indexName: string;
  query: string;
  params: AnyRecord;
}

/** The client of the hosted search service. */
export interface SearchServiceClient {
  search(queries: IndexQuery[]): Promise<{ results: IndexResult[] }>;
}

export type SearchServiceFactory = (appId: string, apiKey: string) => SearchServiceClient;

export interface AlgoliaParams {
  appId: string;
  apiKey: string;
  /** The indices in the order of their suggestions. */
  options: { index: string; maxHits: number }[];
}

/**
 * Merges the hits of all indices into one short list. An index with fewer hits than its quota leaves the rest to
 * the next one; a quota of 0 in the table counts as none, so the result's own quota holds.
 */
export function rebalance(
  results: IndexResult[],
  maxHitsByIndex: Record<string, number> = {},
): { data: Hit[] } {
  let carry = 0;
  const data = results.flatMap(({ index, queryID, hits, balancedHits }) => {
    const quota = (maxHitsByIndex[index] || balancedHits || 0) + carry;
    carry = Math.max(quota - hits.length, 0);
    return hits.slice(0, quota).map((hit) => ({ ...hit, _algolia: { queryID, index } }));
  });
  return { data };
}

export { rebalance as algoliaRebalance };

/** Searches several indices of the hosted search service at once. */
export class Algolia {
  readonly maxHitsByIndex: Record<string, number>;
  /** Asked of every index, since a quota may grow by what the earlier ones left. */
  readonly totalMaxHits: number;
  private _client: SearchServiceClient | null = null;

  constructor(
    private readonly _agolia: SearchServiceFactory,
    readonly params: AlgoliaParams,
  ) {
    this.maxHitsByIndex = Object.fromEntries(params.options.map(({ index, maxHits }) => [index, maxHits]));
    this.totalMaxHits = params.options.reduce((sum, { maxHits }) => sum + maxHits, 0);
  }

  get client(): SearchServiceClient {
    this._client ??= this._agolia(this.params.appId, this.params.apiKey);
    return this._client;
  }

  async search(query: string, isDemo = false): Promise<{ data: Hit[] }> {
    const results = await this.query(
      this.params.options.map(({ index }) => index),
      query,
      isDemo,
    );
    return rebalance(results, this.maxHitsByIndex);
  }

  async searchSingleIndex(query: string, indexName: string, isDemo = false, userToken?: string) {
    const [result] = await this.searchMultipleIndex(query, [indexName], isDemo, userToken);
    return result;
  }

  async searchMultipleIndex(query: string, types: string[], isDemo = false, userToken?: string) {
    if (!Array.isArray(types)) throw new Error('types should array');
    const results = await this.query(types, query, isDemo, { userToken, clickAnalytics: true });
    return results.map((result) => ({ ...result, balancedHits: this.maxHitsByIndex[result.index] }));
  }

  private async query(indexNames: string[], query: string, isDemo: boolean, extra: AnyRecord = {}) {
    const { results } = await this.client.search(
      indexNames.map((indexName) => ({
        indexName,
        query,
        params: {
          hitsPerPage: this.totalMaxHits,
          filters: !isDemo && /(center|practitioner)$/.test(indexName) ? 'isDemo!=1' : '',
          ...extra,
        },
      })),
    );
    return results;
  }
}

export const algolia = (factory: SearchServiceFactory, params: AlgoliaParams) => new Algolia(factory, params);

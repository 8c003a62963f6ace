import { useQuery, useQueryClient } from '@tanstack/react-query';
import type { Id } from '@core/types';
import { apiPatGetDrug, apiPatSearchDrugs } from './drugDatabase';

const searchKey = ['drugs'];

/**
 * The drugs that the latest search found: one answer for all texts, kept through a failure.
 * Only `search` asks, and with the text that is there by then.
 */
export function useDrugSearch(text: string) {
  const queries = useQueryClient();
  const { data, error, isFetching, refetch } = useQuery({
    queryKey: searchKey,
    queryFn: ({ signal }) => apiPatSearchDrugs(text, signal),
    enabled: false,
    // A patient without a network is told so, instead of waiting for one.
    networkMode: 'always',
  });
  const search = async () => {
    // Without an answer yet, a request that is under way would also stand for the new text.
    await queries.cancelQueries({ queryKey: searchKey });
    await refetch();
  };
  return { hits: data?.searchDrugs, error, isFetching, search };
}

/** A drug that was read stays on the screen while it is read again, and when that fails. */
export function useDrug(id?: Id) {
  const { data, error, isFetching, refetch } = useQuery({
    queryKey: ['drug', id],
    queryFn: ({ signal }) => apiPatGetDrug(id?.toString(), signal),
    networkMode: 'always',
  });
  return { drug: data?.getDrug, error, isFetching, refetch };
}

import type { AnyRecord } from '@core/types';
import { ENTITY_CARD, RESULT_SEARCH } from '@/navigation/routes';
import { navigation } from '@/navigation/navigation';

/** A practitioner or centre has a page of its own; everything else is searched for. */
export const hasPage = ({ objectType, type }: AnyRecord): boolean =>
  ['practitioner', 'center'].includes(objectType ?? String(type).toLowerCase());

/** What was searched, on one line: a tile's name breaks where the tile ends. */
export const nameOf = (entity: AnyRecord): string =>
  (entity.name || entity.getName?.() || '').replace('\n', '');

export function handleNavigateToSearchResult(record: AnyRecord): void {
  if (hasPage(record)) navigation.navigate(ENTITY_CARD, { item: record });
  else navigation.navigate(RESULT_SEARCH, { ...record });
}

/*
 * Builds ready-made action sets for fixed resources, with a scope chosen at each `getActions`
 * call. The set of `hcd` gains a `search` method, which merges the criteria, the chosen suggestion
 * and the chosen place into one query and passes it to the set's own `getList`.
 */
import { mapSEOandGovernmentLocalities } from '../addresses/localities/postcodePairs';
import type { AnyRecord, CrudAction } from '../types';
import { actionsGenerator, type LegacyActionSet } from './actionsGenerator';

/** A set whose requests carry the patient's token when asked for an authenticated one. */
const preset = (resource: string, chunkUrlResource: string) => ({
  getActions: (authenticated = false): LegacyActionSet =>
    actionsGenerator({ resource, chunkUrlResource, scope: authenticated ? 'pat' : 'pat-public' }),
});

export const tlcCardsActions = preset('tlcCards', 'hcd/tlc/immediate');
export const consultationReasonsActions = preset('consultationReasons', 'consultation-reason-hcd');
/**
 * Asks the same path as `consultationReasonsActions` but under another resource name, so the
 * actions of the two sets can be told apart.
 */
export const consultationReasonsByNameActions = preset(
  'consultationReasonsByName',
  'consultation-reason-hcd',
);
export const instructionsActions = preset('instructions', 'instruction-hcd');
export const availabilitiesActions = preset('availabilities', 'availabilities');

/** Where to search: exact places by their position, everything larger by its official locality. */
function placeQuery(address: AnyRecord): AnyRecord {
  const { type, longitude, latitude, zipCode, shortName } = address;
  if (type === 'street' || type === 'housenumber') return { longitude, latitude };
  // The lookup key needs both parts, as in `75001-PARIS`. With one of them missing the search gets
  // no place criterion.
  if (zipCode && shortName) return { locality: mapSEOandGovernmentLocalities(`${zipCode}-${shortName}`)[1] };
  return {};
}

export interface HcdActionSet extends LegacyActionSet {
  /** Searches practitioners and centres by what the patient chose among the suggestions and the addresses. */
  search: (
    query: AnyRecord,
    suggestion?: AnyRecord | null,
    address?: AnyRecord | null,
    options?: { isReplace?: boolean },
  ) => CrudAction;
}

const hcd = preset('hcd', 'hcd');

export const hcdActions = {
  getActions(authenticated = false): HcdActionSet {
    const actions = hcd.getActions(authenticated);
    return {
      ...actions,
      search(query, suggestion, address, options) {
        // The raw choices are taken out of the query because they are objects; only the fields
        // derived from them below are sent.
        const { suggestion: _suggestion, address: _address, ...criteria } = query;
        // Later spreads win: the criteria may replace the limit of 10, and the suggestion and the
        // place override criteria of the same name. A missing suggestion or address adds nothing.
        return actions.getList(
          {
            limit: 10,
            ...criteria,
            ...(suggestion?.objectType && { [`${suggestion.objectType}.shortName`]: suggestion.shortName }),
            ...placeQuery(address ?? {}),
          },
          options?.isReplace,
        );
      },
    };
  },
};

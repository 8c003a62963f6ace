// The app doesn't use this file: its store keeps them as a plain resource.
import { GET_LIST_SUCCESS } from '../actions/actionTypes';
import type { AnyRecord, Id } from '../types';
import { reducersGenerator } from './resourceSlice';

type EntityTable = Record<string, AnyRecord>;
/** Entities by kind, then by id. */
type Entities = Record<string, EntityTable>;

export const availabilitySchema = { kind: 'availabilities' } as const;
export const cardSchema = { kind: 'cards', availabilities: [availabilitySchema] } as const;

function normalizeCard({ availabilities, ...card }: AnyRecord): Entities {
  const records: AnyRecord[] = availabilities ?? [];
  return {
    [availabilitySchema.kind]: Object.fromEntries(records.map((record) => [record.id, record])),
    [cardSchema.kind]: { [card.id]: { ...card, availabilities: records.map(({ id }) => id) } },
  };
}

/** A card, or the one of that id, with its availabilities in place of their ids. */
export function availabilitiesDenormalize(input: Id | AnyRecord, entities: Entities): AnyRecord | undefined {
  const card = typeof input === 'object' ? input : entities[cardSchema.kind]?.[input];
  const records = entities[availabilitySchema.kind] ?? {};
  return card && { ...card, availabilities: card.availabilities.map((id: Id) => records[id]) };
}

/** Keeps the availabilities of every card read so far, in `data`. */
export const availabilitiesReducer = reducersGenerator({
  name: 'availabilities',
  surchargeReducer: () => ({
    [GET_LIST_SUCCESS]: (state, { payload, query }) => {
      const found = normalizeCard({
        id: `${query?.centerId}_${query?.practitionerId}`,
        availabilities: payload?.items,
      });
      const data: Entities = { ...state.data };
      for (const [kind, table] of Object.entries(found)) data[kind] = { ...data[kind], ...table };
      return { ...state, data, isLoading: false, error: null };
    },
  }),
});

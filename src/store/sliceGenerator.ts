import type { AnyAction, AnyRecord } from '@core/types';
import { stringUpperCaseFirst } from '@/services/strings';

const RESET = 'RESET_SEARCH_ACTIONS';

type SetterName<Field> = Field extends `is${infer Rest}`
  ? `set${Rest}`
  : Field extends string
    ? `set${Capitalize<Field>}`
    : never;

type ActionSet<SubRecord> = {
  [Field in keyof SubRecord as SetterName<Field>]: (payload: SubRecord[Field]) => AnyAction;
} & { resetAll: () => AnyAction };

type Entry<State> = { [Name in keyof State]: { resource: Name; targets: State[Name] } }[keyof State];

const setterName = (field: string) =>
  `set${field.startsWith('is') ? field.slice(2) : stringUpperCaseFirst(field)}`;

/** A slice of named sub-records, with one setter for each field and a reset for each sub-record. */
export function sliceGenerator<State extends { [Name in keyof State]: AnyRecord }>(
  subRecords: Entry<State>[],
  setType: string,
) {
  const initialState = Object.fromEntries(
    subRecords.map(({ resource, targets }) => [resource, targets]),
  ) as unknown as State;

  const actionSet = ({ resource, targets }: Entry<State>) => ({
    ...Object.fromEntries(
      Object.keys(targets).map((target) => [
        setterName(target),
        (payload: unknown) => ({ type: setType, resource, target, payload }),
      ]),
    ),
    resetAll: () => ({ type: RESET, resource, target: resource, payload: null }),
  });
  const actions = Object.fromEntries(
    subRecords.map((entry) => [entry.resource, actionSet(entry)]),
  ) as unknown as {
    [Name in keyof State]: ActionSet<State[Name]>;
  };

  const reducer = (state: State = initialState, action: AnyAction): State => {
    const resource = action.resource as keyof State;
    switch (action.type) {
      case setType:
        return { ...state, [resource]: { ...state[resource], [action.target]: action.payload } };
      case RESET:
        return { ...state, [resource]: { ...initialState[resource] } };
      default:
        return state;
    }
  };

  return [actions, reducer, initialState] as const;
}

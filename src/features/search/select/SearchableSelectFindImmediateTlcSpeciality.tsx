/*
 * Lists the opener's specialities by name, without a search field.
 */
import { nameOf } from '../entityKind';
import { RowLabel, SelectList, type SelectBodyProps } from './SelectList';

/** The specialities of which somebody takes video consultations now. */
export function SearchableSelectFindImmediateTlcSpeciality({ params, onPick }: SelectBodyProps) {
  // toSorted works on a copy, so the array in the route's parameters keeps its order.
  const rows = (params.data ?? []).toSorted((one, other) => nameOf(one).localeCompare(nameOf(other), 'fr'));
  return <SelectList rows={rows} onPress={onPick} renderItem={(row) => <RowLabel text={nameOf(row)} />} />;
}

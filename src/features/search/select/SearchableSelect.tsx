/*
 * Lets the user pick one row on a screen of its own. The route's type chooses the body that lists
 * the rows, while closing the screen and handing the row to the opener are kept here and passed
 * down as onPick.
 */
import { useRoute, type RouteProp } from '@react-navigation/native';
import type { ComponentType } from 'react';
import { StyleSheet, View } from 'react-native';
import type { AnyRecord } from '@core/types';
import { navigation } from '@/navigation/navigation';
import type { RouteParams } from '@/navigation/routeParams';
import { colors } from '@/theme/colors';
import { SearchableSelectFindCity } from './SearchableSelectFindCity';
import { SearchableSelectFindImmediateTlcSpeciality } from './SearchableSelectFindImmediateTlcSpeciality';
import { SearchableSelectPlain } from './SearchableSelectPlain';
import type { SelectBodyProps } from './SelectList';

const bodies: Record<string, ComponentType<SelectBodyProps> | undefined> = {
  FindCity: SearchableSelectFindCity,
  FindImmediateTlcSpeciality: SearchableSelectFindImmediateTlcSpeciality,
};

/** A list to pick one row from, for the screen that opened it. */
export function SearchableSelect() {
  const { params } = useRoute<RouteProp<RouteParams, 'searchable_select'>>();
  // A missing type looks up the empty key and finds nothing, so it ends at the plain list, as does
  // a type that has no entry.
  const Body = bodies[params.type ?? ''] ?? SearchableSelectPlain;

  // The screen closes before the row is handed over. If onSelect opened another screen first, the
  // pop would take that one away instead.
  const onPick = (row: AnyRecord) => {
    navigation.pop();
    params.onSelect?.(row);
  };
  return (
    <View style={styles.screen}>
      <Body params={params} onPick={onPick} />
    </View>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: colors.trueWhite } });

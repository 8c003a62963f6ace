/*
 * Shows a search field above a list of rows, and an add button if the opener names a screen for
 * creating one. Typed text goes to the opener's api, whose results are expected in the store at
 * the path the opener gives. The list reads them from there and uses the opener's own data as long
 * as nothing is found.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet } from 'react-native';
import { serialActions } from '@core/serial/serialActions';
import type { AnyRecord } from '@core/types';
import { get } from '@core/utils/records';
import { Icon } from '@/components/atoms/Icon';
import { Text } from '@/components/atoms/Text';
import { HeaderSearchBar } from '@/components/molecules/HeaderSearchBar';
import { useAppDispatch, useAppSelector } from '@/hooks/store';
import { navigation } from '@/navigation/navigation';
import { colors } from '@/theme/colors';
import { touchSquare } from '@/theme/metrics';
import { nameOf } from '../entityKind';
import { RowLabel, SelectList, type SelectBodyProps } from './SelectList';

/**
 * Milliseconds between handing over a created record and closing this screen.
 */
const CLOSING_DELAY = 200;

/** Any rows, which the opener's own search can fill while the patient types. */
export function SearchableSelectPlain({ params, onPick }: SelectBodyProps) {
  const { data = [], placeholder, initialValue = '', autoFocus, title, create, testID = '' } = params;
  // Without onSearch all four are undefined: nothing is asked for, the rows are the given data,
  // and their labels come from nameOf.
  const { api, itemsPathInStore, itemsNameInStore, renderItem }: AnyRecord = params.onSearch ?? {};
  const dispatch = useAppDispatch();
  const [text, setText] = useState(initialValue);
  const [isLoading, setLoading] = useState(false);
  const found = useAppSelector((state): AnyRecord[] | undefined =>
    itemsPathInStore ? get(state, itemsPathInStore) : undefined,
  );

  // As an effect event it sees the latest api and dispatch without being a dependency, so a new
  // render alone starts no search. The steps are functions, so building the list doesn't call the
  // api yet.
  const search = useEffectEvent((typed: string) => {
    if (!api) return;
    const steps = [() => setLoading(true), () => api(typed), () => setLoading(false)];
    dispatch(serialActions.serial(steps, false));
  });
  // Runs on opening too, with the initial value or an empty text, and then at each change of the
  // text.
  useEffect(() => search(text), [text]);

  // The names are split at commas and trimmed, and a space follows each value: "name, city" on a
  // row with Port and Lyon gives "Port Lyon ". A null or absent field adds only its space.
  const labelOf = (row: AnyRecord): string =>
    itemsNameInStore
      ? itemsNameInStore
          .split(',')
          .map((field: string) => `${row[field.trim()] ?? ''} `)
          .join('')
      : nameOf(row);

  // The new record goes to onSelect directly, because onPick would close a screen at once and
  // before the handover. Here the pop comes afterwards, with a delay.
  const handleCreate = (component: NonNullable<typeof create>['component']) => {
    const onCreate = (record: AnyRecord) => {
      params.onSelect?.(record);
      setTimeout(navigation.pop, CLOSING_DELAY);
    };
    navigation.navigate(component, { onCreate } as never);
  };
  // An empty search result counts like none, so the opener's data comes back into the list. A
  // renderItem that returns null or undefined gives way to the plain label.
  return (
    <>
      {create?.component ? (
        <Icon
          type="FontAwesome5"
          name={create.icon ?? 'plus'}
          size={20}
          color={colors.primary}
          testID={`${testID}/SearchableSelect`}
          accessibilityLabel="Ajouter"
          pressContainerStyle={styles.create}
          onPress={() => handleCreate(create.component)}
        />
      ) : null}
      {title ? <Text pageTitle>{title}</Text> : null}
      <HeaderSearchBar
        placeholder={placeholder}
        value={text}
        loading={isLoading}
        autoFocus={autoFocus}
        onChangeText={setText}
      />
      <SelectList
        rows={found?.length ? found : data}
        onPress={onPick}
        renderItem={(row) => renderItem?.(row) ?? <RowLabel text={labelOf(row)} />}
      />
    </>
  );
}

const styles = StyleSheet.create({
  create: {
    alignSelf: 'flex-end',
    ...touchSquare,
  },
});

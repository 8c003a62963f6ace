/*
 * Puts a switch about known patients above a city search. Both report straight to the opener
 * through the route's callbacks, the switch at each change and the search when a city is chosen.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Switch } from '@/forms/inputs/Switch';
import { t } from '@/services/translation';
import { CitySearch } from '../place/CitySearch';
import type { SelectBodyProps } from './SelectList';

/** Where to look for a video consultation, and whether new patients must be welcome. */
export function SearchableSelectFindCity({ params }: Pick<SelectBodyProps, 'params'>) {
  // onPick is left out on purpose: it pops the screen, and CitySearch already does so, which would
  // make two.
  const { isPatientLimited = false, onLimitToKnownPatient, onSelect, initialValue } = params;
  // The parameter only sets the starting position. After that the switch follows its own state, so
  // it moves even when the opener passes no callback.
  const [isLimited, setLimited] = useState(isPatientLimited);
  return (
    <View style={styles.body}>
      <Switch
        label={t('TLC_PATIENT_LIMITATION')}
        value={isLimited}
        onValueChange={(value) => {
          setLimited(value);
          onLimitToKnownPatient?.(value);
        }}
        style={styles.limit}
      />
      {/* It closes the screen itself. */}
      <CitySearch tlcTunnel onSelect={onSelect ?? (() => {})} initialValue={initialValue || undefined} />
    </View>
  );
}

const styles = StyleSheet.create({
  body: { flex: 1 },
  limit: { paddingVertical: 12, paddingHorizontal: 16 },
});

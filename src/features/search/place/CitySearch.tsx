import { useRef, useState } from 'react';
import { StyleSheet, View, type TextInput } from 'react-native';
import type { AnyRecord } from '@core/types';
import { Separator } from '@/components/atoms/Separator';
import { HeaderSearchBar } from '@/components/molecules/HeaderSearchBar';
import { RowIcon } from '@/components/molecules/RowIcon';
import { getEnv } from '@/config/getEnv';
import { useIsNotHuawei } from '@/hooks/googleServices';
import { hideModal, messageError } from '@/services/messages';
import { t } from '@/services/translation';
import { colors } from '@/theme/colors';
import { PlaceList } from './PlaceList';
import { usePlaceChoice } from './usePlaceChoice';
import { usePatSearchLocation } from './usePatSearchLocation';

const NOT_FOUND =
  "Nous n'avons pas réussi à vous géolocaliser. Vous pouvez effectuer une recherche par ville en utilisant le champ ci-dessus.";

export interface CitySearchProps {
  /** Inside another screen, which takes the place itself. */
  tlcTunnel?: boolean;
  onSelect?: (place: AnyRecord) => void;
  initialValue?: string;
}

/** Asks for a city, or takes the device's position, before practitioners are searched there. */
export function CitySearch({ tlcTunnel = false, onSelect, initialValue }: CitySearchProps) {
  const [inputValue, setInputValue] = useState('');
  const field = useRef<TextInput>(null);
  const canLocate = useIsNotHuawei();
  const placeSearch = usePatSearchLocation({ url: getEnv('URL_NODE') });

  const { isLocked, handleItemPress, handleLocationPermission } = usePlaceChoice({
    onSelect: tlcTunnel ? onSelect : undefined,
    onNothingFound: () => {
      setInputValue('');
      messageError(NOT_FOUND, () => {
        hideModal();
        setTimeout(() => field.current?.focus(), 100);
      });
    },
  });

  const onSearchTextChange = (text: string) => {
    setInputValue(text);
    if (text) placeSearch.search(text);
  };
  return (
    <View style={styles.screen}>
      <HeaderSearchBar
        ref={field}
        testID="CitySearch"
        placeholder={initialValue ?? t('where')}
        value={inputValue}
        onChangeText={onSearchTextChange}
      />
      {canLocate ? (
        <>
          <RowIcon
            iconName="pin"
            iconColor={colors.grey}
            text={t('aroundMe')}
            disable={isLocked}
            onPress={handleLocationPermission}
          />
          <Separator />
        </>
      ) : null}
      {inputValue ? (
        <PlaceList {...placeSearch} text={inputValue} disabled={isLocked} onPress={handleItemPress} />
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: colors.trueWhite } });

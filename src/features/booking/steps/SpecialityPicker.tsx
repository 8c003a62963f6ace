import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, TextInput, View } from 'react-native';
import { Loading } from '@/components/atoms/Loading';
import { FailedRead } from '@/components/molecules/FailedRead';
import { useListRead } from '@/hooks/useListRead';
import { Icon } from '@/components/atoms/Icon';
import { Separator } from '@/components/atoms/Separator';
import { Text } from '@/components/atoms/Text';
import { TouchableOpacity } from '@/components/atoms/TouchableOpacity';
import { FlatList } from '@/components/molecules/FlatList';
import { noRing } from '@/forms/fieldText';
import type { SpecialityRecord } from '@/models/records';
import { t } from '@/services/translation';
import { patActions } from '@/store/resourceActions';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { sizes } from '@/theme/metrics';
import type { TunnelPickerProps } from '../TunnelPickerProps';
import { findSpecialities } from './specialities';

const HINT = 'Rechercher une spécialité';

/** Chooses a speciality of the centre; the only one is chosen at once. */
export function SpecialityPicker({ item, tunnelData, onValidate }: TunnelPickerProps) {
  const [search, setSearch] = useState('');
  const {
    items: specialities,
    isLoading,
    failure,
    retry,
  } = useListRead<SpecialityRecord>(patActions.specialitiesActions, { rootCenterId: item.center.id });

  const only = !isLoading && specialities.length === 1 ? specialities[0] : undefined;
  const answerAlone = useEffectEvent(() => {
    if (only && tunnelData.speciality.id !== only.id) onValidate(only);
  });
  const onlyId = only?.id;
  useEffect(() => {
    if (onlyId) answerAlone();
  }, [onlyId]);

  if (isLoading) return <Loading size="large" color={colors.primary} />;
  if (failure) return <FailedRead failure={failure} onRetry={retry} testID="SpecialityPicker" />;
  return (
    <View style={styles.page}>
      <View style={styles.title}>
        <Text pageTitle>{t('PICK_A_SPECIALITY')}</Text>
      </View>
      <FlatList
        data={findSpecialities(specialities, search)}
        keyExtractor={({ id, name }) => id ?? name ?? ''}
        ItemSeparatorComponent={Separator}
        headerComponent={
          specialities.length === 1 ? null : (
            <View style={styles.search}>
              <TextInput
                testID="SpecialityPicker/Search"
                accessibilityLabel={HINT}
                placeholder={HINT}
                placeholderTextColor={colors.textGray}
                autoCorrect={false}
                value={search}
                onChangeText={setSearch}
                style={[styles.input, noRing]}
              />
              <Icon name="search" size={20} color={colors.textGray} />
            </View>
          )
        }
        renderItem={({ item: speciality }) => (
          <TouchableOpacity
            testID={`SpecialityPicker/Item/${specialities.indexOf(speciality)}`}
            analyticsID="SelectSpeciality"
            accessibilityLabel={speciality.name}
            aria-selected={speciality.id === tunnelData.speciality.id}
            onPress={() => onValidate(speciality)}
            style={[styles.row, speciality.id === tunnelData.speciality.id && styles.selected]}
          >
            <Text style={styles.name}>{speciality.name}</Text>
            <Icon name="arrow-forward" size={20} color="#a6a6a6" />
          </TouchableOpacity>
        )}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, paddingHorizontal: 16 },
  title: { height: 80, justifyContent: 'center' },
  search: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 48,
    marginBottom: 8,
    paddingHorizontal: 16,
    borderRadius: sizes.borderRadius,
    backgroundColor: colors.trueWhite,
  },
  input: {
    flex: 1,
    minWidth: 0,
    minHeight: 48,
    fontFamily: fonts.regular,
    fontSize: sizes.font,
    color: colors.txtBlack,
  },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 56,
    paddingHorizontal: 12,
    borderWidth: 2,
    borderRadius: sizes.smallBorderRadius,
    borderColor: colors.transparent,
    backgroundColor: colors.trueWhite,
  },
  selected: { borderColor: colors.secondary },
  name: { flexShrink: 1, fontSize: sizes.font, color: colors.txtDarkGrey },
});

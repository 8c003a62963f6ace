import { StyleSheet, View } from 'react-native';
import type { AnyRecord } from '@core/types';
import { useAppSelector } from '@/hooks/store';
import { navigation } from '@/navigation/navigation';
import { SEARCHABLE_SELECT } from '@/navigation/routes';
import { t } from '@/services/translation';
import { ButtonFilter } from './ButtonFilter';
import type { TlcFilters } from './useAvailablePractitioners';

interface TlcFilterRowProps extends TlcFilters {
  onChange: (change: Partial<TlcFilters>) => void;
}

/** Which speciality, and where. */
export function TlcFilterRow({ speciality, place, isLimited, onChange }: TlcFilterRowProps) {
  const specialities = useAppSelector((state) => state.specialitiesImmediateTlc.items);

  const chooseSpeciality = () =>
    navigation.navigate(SEARCHABLE_SELECT, {
      data: specialities,
      type: 'FindImmediateTlcSpeciality',
      onSelect: (row) => onChange({ speciality: row }),
      placeholder: 'speciality',
      initialValue: speciality?.name,
      autoFocus: false,
    });
  const choosePlace = () =>
    navigation.navigate(SEARCHABLE_SELECT, {
      type: 'FindCity',
      onSelect: ({ label, latitude, longitude }: AnyRecord) =>
        onChange({ place: { label, latitude, longitude } }),
      onLimitToKnownPatient: (limit) => onChange({ isLimited: limit }),
      placeholder: 'where',
      initialValue: place?.label,
      isPatientLimited: isLimited,
    });
  return (
    <View style={styles.row}>
      <ButtonFilter
        testID="TeleconsultationFindImmediate/FilterSpeciality"
        text={speciality?.name ?? t('speciality')}
        showClearFilterCross={Boolean(speciality)}
        clearFilter={() => onChange({ speciality: undefined })}
        openFilter={chooseSpeciality}
      />
      <ButtonFilter
        testID="TeleconsultationFindImmediate/FilterPlace"
        text={place?.label ?? t(isLimited ? 'NEW_PATIENTS' : 'filters')}
        showClearFilterCross={Boolean(place)}
        clearFilter={() => onChange({ place: undefined })}
        openFilter={choosePlace}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    position: 'absolute',
    pointerEvents: 'box-none',
    bottom: 80,
    alignSelf: 'center',
    flexDirection: 'row',
    width: '100%',
    maxWidth: 560,
    paddingHorizontal: 10,
  },
});

import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/atoms/Button';
import { ScrollView } from '@/components/atoms/ScrollView';
import { Text } from '@/components/atoms/Text';
import { DateTimePicker } from '@/forms/inputs/DateTimePicker';
import { t } from '@/services/translation';
import type { FilterChoice } from '@/store/slices/global';
import { colors } from '@/theme/colors';
import { dateChoice, selectChoice } from '../filters';
import { DATE_CHOICE } from '../filterTables';
import { FilterInput } from './FilterInput';
import { filterInputs, noChoices, rowOf, type Choices, type FilterType } from './filterRows';

interface HcdSearchFiltersProps {
  initialChoices: Choices;
  onValidate: (choices: Choices) => void;
}

/** The filters of the practitioner search. They count once they are applied. */
export function HcdSearchFilters({ initialChoices, onValidate }: HcdSearchFiltersProps) {
  const [choices, setChoices] = useState(initialChoices);
  const [activeFilter, setActiveFilter] = useState<FilterType>();
  const [isPickerVisible, setPickerVisible] = useState(false);
  const [pickedDate, setPickedDate] = useState(() => new Date());

  const handleItemSelection = (type: FilterType, row: FilterChoice | '') => {
    if (row && row.key === DATE_CHOICE) setPickerVisible(true);
    else if (type === 'language' && row) {
      setChoices((current) => ({
        ...current,
        ...selectChoice({ ...current, thirdPartyFilter: null }, 'language', row),
      }));
    } else setChoices((current) => ({ ...current, [type]: row }));
  };

  const handleDatePicked = (date: Date) => {
    setPickerVisible(false);
    setPickedDate(date);
    setChoices((current) => ({ ...current, availabilities: dateChoice(date) }));
  };

  const { language } = choices;
  return (
    <View style={styles.sheet}>
      <ScrollView contentContainerStyle={styles.content}>
        <Text bold center primary style={styles.title}>
          {t('FILTERS')}
        </Text>
        {filterInputs.map((input) => (
          <FilterInput
            key={input.type}
            {...input}
            {...(input.type === 'language'
              ? {
                  multiple: true,
                  value: language,
                  placeholderMultiple: t('LANGUAGES_SELECTED', { count: language.length }),
                }
              : { value: rowOf(choices[input.type])?.label, subText: rowOf(choices[input.type])?.date })}
            activeFilter={activeFilter === input.type}
            toggle={() => setActiveFilter(input.type)}
            onPress={handleItemSelection}
            onDelete={handleItemSelection}
          />
        ))}
      </ScrollView>
      {isPickerVisible ? (
        <DateTimePicker
          mode="date"
          value={pickedDate}
          title="Choix de la date"
          header={t('pick_a_date')}
          confirmText={t('document_confirm_sending')}
          cancelText={t('cancel')}
          onConfirm={handleDatePicked}
          onCancel={() => setPickerVisible(false)}
        />
      ) : null}
      <View style={styles.buttons}>
        <Button
          testID="HcdSearchFilters/reset"
          text={t('reset')}
          style={styles.button}
          onPress={() => onValidate(noChoices)}
        />
        <Button
          testID="HcdSearchFilters/apply"
          text={t('apply')}
          style={[styles.button, styles.apply]}
          styleText={styles.applyText}
          onPress={() => onValidate(choices)}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  sheet: { flex: 1 },
  content: { gap: 12, paddingHorizontal: 16, paddingBottom: 16 },
  title: { fontSize: 18 },
  buttons: { flexDirection: 'row', gap: 12, paddingVertical: 8, paddingHorizontal: 16 },
  button: { flex: 1 },
  apply: { backgroundColor: colors.secondary },
  applyText: { color: colors.textOverSecondary },
});

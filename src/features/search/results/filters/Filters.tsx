/*
 * Builds the filter sheet: a head, the scrolling choices, a bottom bar and, on demand, a date
 * picker. The chosen values and their handlers come from useFilters, the count for the bar from
 * useGetFiltersValues. A press in a section goes back to handleItemSelection with that section's
 * type; the date row is the exception and opens the picker instead, whose confirmed day goes to
 * handleDatePicked.
 */
import { StyleSheet, View } from 'react-native';
import { ScrollView } from '@/components/atoms/ScrollView';
import { DateTimePicker } from '@/forms/inputs/DateTimePicker';
import { useAppSelector } from '@/hooks/store';
import { stringifyDate } from '@/services/dates';
import { t } from '@/services/translation';
import type { FilterChoice } from '@/store/slices/global';
import { feesOf, keyOf } from '../../filters';
import {
  acceptNewPatient,
  consultationTypeWithIcon,
  DATE_CHOICE,
  honoraryList,
  languagesList,
  newAvailabilitiesValues,
} from '../../filterTables';
import { searchCriteria } from '../../resultsRequest';
import { SheetHead } from '../../SheetHead';
import { useFilters, useGetFiltersValues } from '../../useFilters';
import { FilterCheckBoxList } from './FilterCheckBoxList';
import { FiltersBottom } from './FiltersBottom';
import { FilterSwitch } from './FilterSwitch';
import { FilterTagList } from './FilterTagList';

/**
 * The first row of the table is the one the switch shows as on, so the order of acceptNewPatient
 * matters here.
 */
const [openForNewPatients] = acceptNewPatient;

/** The date that was picked before; the store gives it back as a text after a restart. */
const pickedDate = (availabilities: string | FilterChoice): Date | undefined =>
  typeof availabilities === 'object' && availabilities.date ? new Date(availabilities.date) : undefined;

/**
 * Joins the translated prefix with the day and short month in lower case. Once a day is picked,
 * this replaces the label of the date row in a copy, so the shared table keeps its own.
 */
const beforeDay = (date: Date) =>
  `${t('filterDate')} ${stringifyDate(date, { format: 'DD MMM' }).toLowerCase()}`;

/** What narrows the results. They follow each choice at once, and the lower button says how many are left. */
export function Filters() {
  const filters = useFilters();
  const { total, isLoading, error } = useGetFiltersValues();
  // Without criteria there is no search to count, and a total of 0 would say nothing about the
  // filters. The bar then treats the number as unknown and keeps its button usable.
  const isSearching = useAppSelector((state) => searchCriteria(state) !== undefined);
  const { handleItemSelection } = filters;
  // Undefined until a day has been picked: the date row then keeps its usual label, and the picker
  // opens without a value.
  const date = pickedDate(filters.availabilities);
  // Two details tie the sections to their handlers. The fee boxes merge the third-party filter and
  // the fees into one list, and both go out as "honorary", so the handler can tell them apart only
  // by key. handleShowDateTimePicker both opens the picker and cancels it, so it has to work as a
  // toggle.
  return (
    <View style={styles.sheet}>
      <SheetHead
        title={t('filters')}
        closeLabel="Effacer les filtres et fermer"
        testID="Filters/close"
        onClose={filters.handleCloseBottomSheet}
      />
      <ScrollView bounces={false} style={styles.choices}>
        <FilterTagList
          title={t('consultationTypeFilter')}
          list={consultationTypeWithIcon}
          values={keyOf(filters.tlc)}
          type="tlc"
          onItemPress={handleItemSelection}
        />
        <FilterTagList
          title={t('availabilitiesFilter')}
          list={newAvailabilitiesValues.map((row) =>
            row.key === DATE_CHOICE && date ? { ...row, label: beforeDay(date) } : row,
          )}
          values={keyOf(filters.availabilities)}
          type="availabilities"
          onItemPress={(type, key) =>
            key === DATE_CHOICE ? filters.handleShowDateTimePicker() : handleItemSelection(type, key)
          }
        />
        <FilterSwitch
          title={t('ACCESSIBILITY')}
          list={acceptNewPatient}
          values={keyOf(filters.patient)}
          activeValue={openForNewPatients}
          type="patient"
          onItemPress={handleItemSelection}
        />
        <FilterCheckBoxList
          title={t('FEES_AND_PRICING')}
          list={honoraryList}
          values={[filters.thirdPartyFilter, ...feesOf(filters.honorary)]}
          multiple
          type="honorary"
          onItemPress={handleItemSelection}
        />
        <FilterCheckBoxList
          title={t('LANGUAGES')}
          list={languagesList}
          values={filters.language}
          multiple
          type="language"
          onItemPress={handleItemSelection}
        />
      </ScrollView>
      <FiltersBottom
        total={total}
        isLoading={isLoading}
        isUnknown={Boolean(error) || !isSearching}
        onCancel={filters.handleDeleteFilters}
        onSubmit={filters.handleApplyFilters}
      />
      {filters.isDateTimePickerVisible ? (
        <DateTimePicker
          mode="date"
          testID="Filters/date"
          value={date}
          onConfirm={filters.handleDatePicked}
          onCancel={filters.handleShowDateTimePicker}
        />
      ) : null}
    </View>
  );
}

/**
 * The choices take the height that the head and the bar leave, so both stay in view while the list
 * scrolls.
 */
const styles = StyleSheet.create({ sheet: { flex: 1 }, choices: { flex: 1 } });

import { useState } from 'react';
import { useStore } from 'react-redux';
import { entriesOf } from '@core/utils/records';
import { useAppDispatch, useAppSelector } from '@/hooks/store';
import { trackEvent } from '@/services/analytics';
import { deleteFilters, filterAction, type FilterChoice } from '@/store/slices/global';
import { hideOverlay } from '@/store/slices/overlay';
import type { RootState } from '@/store/types';
import { dateChoice, selectChoice, type FilterKind } from './filters';
import { THIRD_PARTY } from './filterTables';
import { patFiltersSelectors, patSearchFiltersSelectors } from './selectors';

/** The filters of the main search: what is chosen, and what the sheet's controls do with it. */
export function useFilters() {
  const dispatch = useAppDispatch();
  const store = useStore<RootState>();
  const choices = useAppSelector(patFiltersSelectors);
  const [isDateTimePickerVisible, setIsDateTimePickerVisible] = useState(false);

  /** Of this moment, as two taps can come before the next drawing. */
  const currentChoices = () => patFiltersSelectors(store.getState());

  const handleItemSelection = async (kind: FilterKind, key: string | FilterChoice) => {
    trackEvent(`PerformFilter/${kind}`);
    const changes = selectChoice(currentChoices(), kind, key);
    for (const [filter, value] of entriesOf(changes)) dispatch(filterAction(filter, value));
  };

  const handleDeleteFilters = async () => {
    dispatch(deleteFilters());
  };

  return {
    ...choices,
    /** As the list of fees shows it. */
    thirdPartyFilter: choices.thirdPartyFilter ? THIRD_PARTY : null,
    isDateTimePickerVisible,
    handleItemSelection,
    handleDeleteFilters,
    handleShowDateTimePicker: () => setIsDateTimePickerVisible((isVisible) => !isVisible),
    handleDatePicked: (date: Date) => {
      setIsDateTimePickerVisible(false);
      handleItemSelection('availabilities', dateChoice(date));
    },
    /** The results follow each choice at once. */
    handleApplyFilters: () => void dispatch(hideOverlay('bottomSheetV2')),
    handleCloseBottomSheet: () => {
      dispatch(deleteFilters());
      dispatch(hideOverlay('bottomSheetV2'));
    },
  };
}

/** The results, whose number the filters' sheet shows. */
export const useGetFiltersValues = () => useAppSelector(patSearchFiltersSelectors);

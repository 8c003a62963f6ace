/*
 * Puts a title bar with a close button over the city picker and feeds both from a single
 * `useCityRecentSearch` call.
 */
import { getRouteName } from '@/navigation/navigation';
import { RESULT_SEARCH } from '@/navigation/routes';
import { showSearchSheet } from '../results/searchSheet';
import { SheetHead } from '../SheetHead';
import { MainSearchCity } from './MainSearchCity';
import { useCityRecentSearch } from './useCityRecentSearch';

/** Asks where to search. What is chosen becomes the place of the search. */
export function CitySearchSheet() {
  const picker = useCityRecentSearch(() => {
    // The sheet is already hidden when this runs, so it is shown anew, but only while the results
    // are still the current screen.
    if (getRouteName() === RESULT_SEARCH) showSearchSheet(<CitySearchSheet />);
  });
  return (
    <>
      <SheetHead
        title="Où cherchez-vous ?"
        testID="CitySearchSheet/close"
        onClose={picker.handleCloseBottomSheet}
      />
      <MainSearchCity {...picker} />
    </>
  );
}

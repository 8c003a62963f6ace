import { useMemo, useState } from 'react';
import { useAppDispatch, useAppSelector } from '@/hooks/store';
import { AppConstants } from '@/models/constants/appConstants';
import type { Document } from '@/models/Document';
import { setDocumentsUserSelectedId } from '@/store/slices/documentsReducer';
import { hideOverlay } from '@/store/slices/overlay';
import type { Id } from '@core/types';
import { directionOf, filterDocuments, type Direction } from './directions';

/** The filters of one list. The chosen profile is everybody's, and outlasts the screen. */
export function usePatDocument(documents: readonly Document[]) {
  const dispatch = useAppDispatch();
  const selectedUserId = useAppSelector(({ documentsReducer: { selectedUserId: id }, users }) =>
    // A profile that was deleted since would hide every document.
    users.item?.getUserProfileById?.(id) ? id : false,
  );
  const [direction, setDirection] = useState<Direction>(AppConstants.DOCUMENT_DIRECTIONS.ALL);
  const shown = useMemo(
    () => filterDocuments(documents, direction, selectedUserId),
    [documents, direction, selectedUserId],
  );

  const handleFilterDocumentPress = (value: Direction) => {
    setDirection(value);
    dispatch(hideOverlay('bottomSheetV2'));
  };
  const handleProfileItemPress = ({ id }: { id?: Id }) => {
    dispatch(hideOverlay('bottomSheetV2'));
    dispatch(setDocumentsUserSelectedId(id === undefined || id === selectedUserId ? false : id));
  };
  return [
    shown,
    directionOf(direction).text,
    selectedUserId,
    handleProfileItemPress,
    handleFilterDocumentPress,
  ] as const;
}

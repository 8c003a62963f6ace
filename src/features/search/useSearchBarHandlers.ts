import { serialActions } from '@core/serial/serialActions';
import { useAppDispatch } from '@/hooks/store';
import { PatHeaderMainSearchInputConsultationReason } from '@/services/handles';
import { searchActions } from '@/store/slices/mainSearch';

const { setFocus, setInputValue } = searchActions.entity;

/** What the search bar does, on the search's home and above its results alike. */
export function useSearchBarHandlers() {
  const dispatch = useAppDispatch();
  return {
    handleOnBlur: () => void dispatch(setFocus(false)),
    handleOnChange: (text: string) => void dispatch(setInputValue(text)),
    handleResetInputValue: () => {
      const focusBar = () => PatHeaderMainSearchInputConsultationReason.current?.focus();
      dispatch(serialActions.serial([() => setInputValue(''), () => setFocus(true), focusBar]));
    },
    handleResetFocus: () => {
      const blurBar = () => PatHeaderMainSearchInputConsultationReason.current?.blur();
      dispatch(serialActions.serial([() => setInputValue(''), () => setFocus(false), blurBar]));
    },
  };
}

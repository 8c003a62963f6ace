import { useNavigation, usePreventRemove } from '@react-navigation/native';

/** Keeps the screen open against the back key and its gesture, which ask instead. A logout closes it all the same. */
export function useStayHere(isNeeded: boolean, onLeave: () => void): void {
  const { dispatch } = useNavigation();
  usePreventRemove(isNeeded, ({ data: { action } }) => {
    if (action.type === 'RESET') dispatch(action);
    else onLeave();
  });
}

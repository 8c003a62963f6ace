import { useNavigation, usePreventRemove } from '@react-navigation/native';

/**
 * Keeps the screen open against the back key and its gesture, which ask instead. A logout closes it all the same.
 * Who is led to the stack's first screen, as by the appointment's own button, comes back to this one.
 */
export function useStayHere(isNeeded: boolean, onLeave: () => void): void {
  const { dispatch } = useNavigation();
  usePreventRemove(isNeeded, ({ data: { action } }) => {
    if (action.type === 'RESET') dispatch(action);
    else if (action.type !== 'NAVIGATE_DEPRECATED') onLeave();
  });
}

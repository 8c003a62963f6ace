import { StackActions, useNavigation, useRoute } from '@react-navigation/native';

/** Gives what takes this screen away, and never another one that the patient has gone to since. */
export function useCloseScreen() {
  const navigation = useNavigation();
  const { key: source } = useRoute();
  return () => {
    const state = navigation.getState();
    if (!state?.routes.some(({ key }) => key === source)) return;
    navigation.dispatch({ ...StackActions.pop(), source, target: state.key });
  };
}

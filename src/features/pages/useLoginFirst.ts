import { TabActions, useNavigation, useRoute } from '@react-navigation/native';
import { useStore } from 'react-redux';
import { navigation } from '@/navigation/navigation';
import { openForPatient } from '@/navigation/openForPatient';
import { LOGIN } from '@/navigation/routes';
import type { RootState } from '@/store/types';

/** Gives what leads to the login, and from there back to this page if it is still in front of its tab. */
export function useLoginFirst() {
  const screen = useNavigation();
  const { key } = useRoute();
  const store = useStore<RootState>();

  const returnHere = () => {
    const stack = screen.getState();
    const tabs = screen.getParent();
    const tab = tabs?.getState().routes.find(({ state }) => state?.key === stack?.key);
    if (tab && stack?.routes.at(-1)?.key === key) tabs?.dispatch(TabActions.jumpTo(tab.name));
  };
  return () =>
    openForPatient(() => {
      if (store.getState().users.item?.isLoggedIn?.()) returnHere();
      else navigation.navigate(LOGIN);
    });
}

import { useCallback, useEffect } from 'react';
import { Linking } from 'react-native';
import { followLink } from '@/navigation/linkingPat';
import { globalActions } from '@/store/resourceActions';
import { useAppDispatch } from './store';

/** The home is drawn anew after a login or logout; the address that launched the app has been followed by then. */
let isLaunchFollowed = false;

/** Opens what an address from outside the app names: a link, or a notification. */
export function useFollowLink(): (address: string | null) => void {
  const dispatch = useAppDispatch();
  return useCallback(
    (address) => {
      if (!address || !/^[^:]+:\/\/[^/]*\/[^?#]/.test(address)) return;
      // Somebody who follows a link wants its screen, not the introduction.
      dispatch(globalActions.firstLaunchAction(false));
      followLink(address);
    },
    [dispatch],
  );
}

/** Follows the address that launched the app, and those opened while it runs. */
export function useDeepLink(): void {
  const follow = useFollowLink();
  useEffect(() => {
    if (!isLaunchFollowed) Linking.getInitialURL().then(follow, () => undefined);
    isLaunchFollowed = true;
    const subscription = Linking.addEventListener('url', ({ url }) => follow(url));
    return () => subscription.remove();
  }, [follow]);
}

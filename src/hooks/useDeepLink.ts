import { useEffect } from 'react';
import { Linking } from 'react-native';
import { followLink } from '@/navigation/linkingPat';
import { globalActions } from '@/store/resourceActions';
import { useAppDispatch } from './store';

const namesScreen = (address: string | null): address is string =>
  /^[^:]+:\/\/[^/]*\/[^?#]/.test(address ?? '');

/** Opens what an address from outside the app names: a link, or a notification. */
export function doResolveAndNavigate(address: string | null): void {
  if (namesScreen(address)) followLink(address);
}

/** Read before the navigation is drawn, which gives a browser's page an address of its own. */
const launchAddress = Linking.getInitialURL().catch(() => null);
/** Came while the introduction stood where the screens will be. */
let earlyAddress: string | undefined;
/** The home is drawn anew after a login or logout; the address that launched the app has been followed by then. */
let isLaunchFollowed = false;

/** Somebody who follows a link wants its screen, not the introduction; the home opens it then. */
export function useLinkPastIntroduction(): void {
  const dispatch = useAppDispatch();
  useEffect(() => {
    const leaveFor = (address: string | null) => {
      if (!namesScreen(address)) return;
      earlyAddress = address;
      dispatch(globalActions.firstLaunchAction(false));
    };
    void launchAddress.then(leaveFor);
    const subscription = Linking.addEventListener('url', ({ url }) => leaveFor(url));
    return () => subscription.remove();
  }, [dispatch]);
}

/** Follows the address that launched the app, and those opened while it runs. */
export function useDeepLink(): void {
  useEffect(() => {
    if (!isLaunchFollowed) void Promise.resolve(earlyAddress ?? launchAddress).then(doResolveAndNavigate);
    isLaunchFollowed = true;
    const subscription = Linking.addEventListener('url', ({ url }) => doResolveAndNavigate(url));
    return () => subscription.remove();
  }, []);
}

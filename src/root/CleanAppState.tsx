import { useEffect, useEffectEvent, useRef } from 'react';
import { appManifest } from '@/config/appManifest';
import { useAppDispatch, useAppSelector } from '@/hooks/store';
import { resourceActions } from '@/store/resourceActions';
import { cleanAuthReducer } from '@/store/slices/authentication';
import { cleanDevReducer } from '@/store/slices/dev';
import { cleanGlobalReducer, firstLaunchAction, setAppVersion } from '@/store/slices/global';
import { cleanOverlayReducer } from '@/store/slices/overlay';
import { cleanPermissionReducer } from '@/store/slices/permissions';
import { cleanTunnelReducer } from '@/store/slices/tunnelActions';

export const versionKey = ({
  version,
  version_code_push,
}: {
  version?: string;
  version_code_push?: number;
}) => `${version ?? ''}-${version_code_push ?? 0}`;

/** After an update of the app, slices written by the earlier version start afresh; the login stays. */
export function CleanAppState() {
  const dispatch = useAppDispatch();
  const lastAppVersion = useAppSelector((state) => state.global.lastAppVersion);
  const account = useAppSelector((state) => state.authentication.account);
  const firstLaunch = useAppSelector((state) => state.global.firstLaunch ?? false);
  const hasRun = useRef(false);

  const takeOver = useEffectEvent((savedVersion: string | false) => {
    const key = versionKey(appManifest);
    const isRunning = hasRun.current;
    hasRun.current = true;
    if (savedVersion === key) return;
    if (isRunning) {
      // A logout emptied the store. The phone still has this version, and its introduction was seen.
      dispatch(setAppVersion(key));
      dispatch(firstLaunchAction(false));
      return;
    }
    dispatch(cleanOverlayReducer());
    dispatch(cleanGlobalReducer());
    dispatch(cleanTunnelReducer());
    dispatch(cleanDevReducer());
    dispatch(cleanPermissionReducer());
    const { usersLoginActions } = resourceActions.shared;
    dispatch(usersLoginActions.setItems([]));
    if (account?.token) {
      dispatch(usersLoginActions.setItem(account));
      dispatch(cleanAuthReducer());
    }
    dispatch(setAppVersion(key));
    if (savedVersion !== false && firstLaunch === false) dispatch(firstLaunchAction(false));
  });
  useEffect(() => takeOver(lastAppVersion), [lastAppVersion]);

  return null;
}

import { useCallback, useEffect, useEffectEvent, useRef, useState, type RefObject } from 'react';
import { Platform } from 'react-native';
import { useStore } from 'react-redux';
import { useAppState } from '@/hooks/useAppState';
import { AppConstants } from '@/models/constants/appConstants';
import { useIsHeld } from '@/models/operations/systemCall';
import type { VideoCallHandle } from '@/platform/videoCall/types';
import type { RootState } from '@/store/types';

/** Between the end of one connection and the beginning of the next. */
const PAUSE = 200;

const seesPractitioner = ({ global }: RootState): boolean =>
  global.videoStream.openTokInformation.oTStatus === AppConstants.OPEN_TOK_STATUS.STREAM_CREATED;

const isConnected = (call: VideoCallHandle | null) =>
  new Promise<boolean>((resolve) => {
    if (call) call.getInfos((infos) => resolve(infos?.connectionStatus === 1));
    else resolve(false);
  });

/** Follows whether the practitioner can be seen, and connects anew until that is so. */
export function useCallConnection(call: RefObject<VideoCallHandle | null>) {
  const store = useStore<RootState>();
  const { appState } = useAppState();
  const [isRebuilding, setRebuilding] = useState(false);
  const [isReconnecting, setReconnecting] = useState(true);
  /** Countdowns that have ended without a connection. */
  const [attempts, setAttempts] = useState(0);

  const newestLook = useRef(0);
  /** True, false, or nothing when a later look has the word. */
  const look = useCallback(async () => {
    newestLook.current += 1;
    const own = newestLook.current;
    const isGood = (await isConnected(call.current)) && seesPractitioner(store.getState());
    if (own !== newestLook.current) return undefined;
    setReconnecting(!isGood);
    if (isGood) setAttempts(0);
    return isGood;
  }, [call, store]);

  const rebuilding = useRef<ReturnType<typeof setTimeout>>(undefined);
  const opentokReloadComponent = () => {
    call.current?.clean();
    setRebuilding(true);
    rebuilding.current = setTimeout(() => setRebuilding(false), PAUSE);
  };
  // When a patient looks into the app during another phone call, the video library tries for the sound in vain, and gives
  // it up for good. A new connection brings it back.
  const isHeld = useIsHeld();
  const reload = useEffectEvent(opentokReloadComponent);
  useEffect(() => (isHeld ? () => reload() : undefined), [isHeld]);
  useEffect(() => () => clearTimeout(rebuilding.current), []);

  const handleEndOfTimer = async () => {
    setAttempts((count) => count + 1);
    if ((await look()) === false) opentokReloadComponent();
  };

  // Android takes the camera from an app in the background, and the call with it.
  const isAway = Platform.OS === 'android' && appState === 'background';
  return { isMounted: !isRebuilding && !isAway, isReconnecting, attempts, look, handleEndOfTimer };
}

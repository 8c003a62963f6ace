import { useEffect } from 'react';
import { Platform } from 'react-native';
import { prepareClocks } from '@core/utils/zoned';
import { useLostPhoto } from '@/components/documents/lostPhoto';
import { useAppState } from '@/hooks/useAppState';
import { useLogin } from '@/hooks/useLogin';
import { useNetwork } from '@/hooks/useNetwork';
import { useRunningTlc } from '@/hooks/useRunningTlc';
import { finishEndedSession } from '@/models/endSession';
import { offerRunningSession } from '@/models/operations/videoSessions';
import { getRouteName } from '@/navigation/navigation';
import { HOME } from '@/navigation/routes';
import { useFeedbackPrompts } from '../feedback/useFeedbackPrompts';
import { CodePushService, DocumentService, SpotLightService } from '.';
import { DebugUser } from './DebugUser';
import { configGlobalMiniumAppVersion } from './minimumVersion';
import { useNotifications } from './useNotifications';

/** The home stands by then, and nobody has read it yet. */
const QUIET = 400;

/** What the home does for the whole app, and draws nothing for. */
export function HomeServices() {
  const [, isLoggedIn] = useLogin();
  const { isActive } = useAppState();
  const [isOnline] = useNetwork();
  useNotifications(isLoggedIn);
  useLostPhoto(isLoggedIn);
  useFeedbackPrompts(isLoggedIn);
  useRunningTlc(isLoggedIn, (session) => {
    // Elsewhere the patient is busy, and the tab bar shows it.
    if (session && getRouteName() === HOME) offerRunningSession(session);
  });
  useEffect(() => {
    // What lies in a browser may belong to the login of another tab.
    if (Platform.OS === 'web' || isLoggedIn || !isActive || !isOnline) return;
    finishEndedSession().catch(() => {});
  }, [isLoggedIn, isActive, isOnline]);
  useEffect(() => {
    const timer = setTimeout(prepareClocks, QUIET);
    return () => clearTimeout(timer);
  }, []);
  // A platform that doesn't answer keeps nobody out.
  // oxlint-disable-next-line react/exhaustive-effect-dependencies -- Who signs in is checked anew.
  useEffect(() => void configGlobalMiniumAppVersion().catch(() => {}), [isLoggedIn]);
  return (
    <>
      {isLoggedIn && <DocumentService />}
      <CodePushService />
      <SpotLightService />
      <DebugUser />
    </>
  );
}

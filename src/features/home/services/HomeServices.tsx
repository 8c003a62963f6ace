import { useEffect } from 'react';
import { useLogin } from '@/hooks/useLogin';
import { useFeedbackPrompts } from '../feedback/useFeedbackPrompts';
import { configGlobalMiniumAppVersion } from './minimumVersion';
import { useNotifications } from './useNotifications';
import { useRateLimitReport } from './useRateLimitReport';
import { useUpdates } from './useUpdates';

/** What the home does for the whole app, and draws nothing for. */
export function HomeServices() {
  const [, isLoggedIn] = useLogin();
  useUpdates();
  useNotifications(isLoggedIn);
  useFeedbackPrompts(isLoggedIn);
  useRateLimitReport();
  // A platform that doesn't answer keeps nobody out.
  useEffect(() => void configGlobalMiniumAppVersion().catch(() => {}), [isLoggedIn]);
  return null;
}

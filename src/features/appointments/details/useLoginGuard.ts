import { useEffect } from 'react';
import type { Id } from '@core/types';
import { navigation } from '@/navigation/navigation';
import { messageError } from '@/services/messages';
import { t } from '@/services/translation';

const PATIENCE = 5000;

/** Nobody's appointment stays on show: without a login the screen closes after a moment, and says why. */
export function useLoginGuard(appointmentId?: Id, userId?: Id): void {
  useEffect(() => {
    if (!appointmentId || userId) return undefined;
    const timer = setTimeout(() => {
      navigation.pop();
      messageError(t('PLEASE_LOG_IN_TO_SEE_YOUR_APPOINTMENT'));
    }, PATIENCE);
    return () => clearTimeout(timer);
  }, [appointmentId, userId]);
}

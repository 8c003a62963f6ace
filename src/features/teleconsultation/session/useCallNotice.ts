import { useEffect } from 'react';
import { navigation } from '@/navigation/navigation';
import { TLC_START } from '@/navigation/routes';
import { messageToast } from '@/services/messages';
import { t } from '@/services/translation';
import { isAtSession, isViewingTlc } from './sessionScreen';

/** Patients may look at other screens while they wait: the start of the call brings them back, or is told above a form. */
export function useCallNotice(isStarted: boolean): void {
  useEffect(() => {
    if (!isStarted || isViewingTlc()) return;
    if (isAtSession()) messageToast(t('tlc_started'));
    else navigation.navigate(TLC_START);
  }, [isStarted]);
}

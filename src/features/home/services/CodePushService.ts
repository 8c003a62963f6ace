import { useEffect } from 'react';
import { isQA } from '@/config/getEnv';
import { useAppState } from '@/hooks/useAppState';
import { updates } from '@/platform/updates';
import { appRestart } from '@/services/appRestart';
import { hideModal, messageConfirm } from '@/services/messages';
import { t } from '@/services/translation';

/** Testers need the newest scripts at once; everybody else gets them with the next start. */
function offerRestart(): void {
  const restart = () => {
    appRestart();
    hideModal();
  };
  messageConfirm('app_udpated_installed', restart, restart, {
    title: t('app_updated_title'),
    dualButton: false,
    validateTxt: t('reboot'),
  });
}

/** Fetches newer scripts whenever the app comes to the front. Draws nothing. */
export function CodePushService(): null {
  const { isActive } = useAppState();
  useEffect(() => {
    if (!isActive) return;
    updates.fetch().then(
      (isWaiting) => {
        if (isWaiting && isQA()) offerRestart();
      },
      // The next return asks again.
      () => {},
    );
  }, [isActive]);
  return null;
}

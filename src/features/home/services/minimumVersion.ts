import { Linking, Platform } from 'react-native';
import { asyncActions } from '@core/serial/asyncActions';
import type { AnyRecord } from '@core/types';
import { appManifest } from '@/config/appManifest';
import { getEnv } from '@/config/getEnv';
import { FEATURES, logFirebaseEvent } from '@/services/analytics';
import { ReduxStore } from '@/services/handles';
import { showModal } from '@/services/messages';
import { stringCompareVersion } from '@/services/strings';
import { t } from '@/services/translation';
import { patActions } from '@/store/resourceActions';

/**
 * Keeps a patient out of an app that the platform no longer serves: its dialog leads to the store and nowhere else.
 * Tells whether this app is recent enough.
 */
export async function configGlobalMiniumAppVersion(): Promise<boolean> {
  // A browser loads the newest app with the page.
  if (!ReduxStore.current || Platform.OS === 'web') return true;
  const system = Platform.OS === 'ios' ? 'ios' : 'android';
  const settings = await asyncActions<AnyRecord>(ReduxStore.current.dispatch, {
    ...patActions.applicationSettings.getList(),
    repeatWhile: () => true,
  });
  const required =
    settings?.[system === 'ios' ? 'patientRequiredVersionIOS' : 'patientRequiredVersionAndroid'];
  if (!required || stringCompareVersion(appManifest.version, String(required))) return true;

  logFirebaseEvent(FEATURES.SHARED.KELVO.FORCE_UPDATE);
  showModal({
    title: t('app_update_needed_title'),
    mainTxt: t('app_update_needed_description', { x: t(`store_${system}`) }),
    validateTxt: t('download_update'),
    canDismiss: false,
    onPress: () => void Linking.openURL(getEnv('STORE_URLS').pat[system]).catch(() => {}),
  });
  return false;
}

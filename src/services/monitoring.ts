import { appManifest } from '@/config/appManifest';
import { getEnv } from '@/config/getEnv';
import { systemAlert } from '@/platform/alert';
import { crashReporter } from '@/platform/crashReporter';
import { deviceInformation } from '@/platform/device';
import { updates } from '@/platform/updates';
import { getPlatform } from '@/services/device';
import { t } from '@/services/translation';
import type { AnyRecord } from '@core/types';

const deviceTracingHeaders = {
  'User-Agent': `Kelvo-Mobile/${appManifest.version}-${appManifest.version_code_push}`,
  'Kelvo-Device-Id': deviceInformation.id,
  'Kelvo-Device-Model': deviceInformation.model,
  'Kelvo-OS-Type': getPlatform(),
  'Kelvo-OS-Model': deviceInformation.osVersion,
  'Kelvo-Bundle-Id': getEnv('APP_ID'),
};
export type DeviceTracingHeaders = typeof deviceTracingHeaders;

/** Who speaks, for the platform's API and for crash reports. */
export const getDeviceInfoTracingHeaders = (): DeviceTracingHeaders => ({ ...deviceTracingHeaders });

/** Crash reports carry the account from now on; without one they name nobody. */
export function configureMonitoring(user?: AnyRecord | null): void {
  crashReporter.setScope({
    user: {
      id: user?.id === undefined ? undefined : String(user.id),
      username: `${user?.id ?? 'Anonymous'}-${getPlatform()}-${deviceInformation.id}`,
    },
    extras: { isLoggedIn: Boolean(user?.isLoggedIn?.()) },
    tags: { app: getEnv('NORV_APP_NAME'), app_id: getEnv('APP_ID'), ...deviceTracingHeaders },
  });
}

/** Of a thrown thing that is no error, only what names the failure: the rest may be a patient's data. */
const describe = (thrown: unknown): string =>
  (thrown as Partial<Error> | null)?.message ??
  JSON.stringify(thrown, ['name', 'type', 'status', 'code', 'subCodes']) ??
  'undefined';

function handleScriptError(thrown: unknown, isFatal: boolean): void {
  if (!isFatal) return;
  crashReporter.report(describe(thrown), { crash: true });
  systemAlert(t('unknownError'), t('unexcepted_crash'), t('ok'), () => updates.restart());
}

let isNativeCrashReported = false;

/** A fatal script error offers a restart; a crash of the system's side is found at the next start and only reported. */
export function errorsHandleCrash(): void {
  crashReporter.onScriptError(handleScriptError);
  if (isNativeCrashReported) return;
  isNativeCrashReported = true;
  void crashReporter.hasCrashedNatively().then((hasCrashed) => {
    if (!hasCrashed) return;
    crashReporter.report('NATIVE CRASH! See the report of the system for it.', {
      nativeCrash: true,
      crash: true,
    });
  });
}

import { deviceInformation } from '@/platform/device';
import { getEnv } from './getEnv';

/** Which build this is. */
export const appManifest = {
  version: deviceInformation.appVersion,
  /** As shown to the user. */
  version_app: deviceInformation.appVersion,
  /** The number of the over-the-air release of the scripts. */
  version_code_push: Number(getEnv('VERSION_CODE_PUSH')) || 0,
  /** The source revision. */
  version_last_commit: getEnv('VERSION_LAST_COMMIT'),
};

// Only the gallery uses this file.
import { getEnv } from './getEnv';

/** How a monitor finds out whether the platform can be reached. */
export const configGlobalNetworkFilterOptions = () => ({
  pingTimeout: 10_000,
  pingServerUrl: `${getEnv('URL')}/healthcheck`,
  shouldPing: true,
  pingInterval: 10_000,
  httpMethod: 'GET',
});

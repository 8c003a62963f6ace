import type { Task } from 'redux-saga';
import { addressWatchers } from '@core/addresses/backupWorker';
import { MobileCryptoService } from '@core/crypto/mobileCryptoService';
import { Rest } from '@core/rest/restClient';
import { algolia } from '@core/suggestions/algolia';
import { createAlgoliaClient } from '@core/suggestions/algoliaClient';
import { suggestionWatchers } from '@core/suggestions/suggestionsWorker';
import type { AnyAction, AnyRecord } from '@core/types';
import { wsSaga } from '@core/websocket/websocketWorker';
import { authSaga } from '@core/workers/authWorker';
import { crudSaga } from '@core/workers/requestWorker';
import { getEnv } from '@/config/getEnv';
import { cipher } from '@/platform/cipher';
import { crashReporter } from '@/platform/crashReporter';
import { files } from '@/platform/images';
import { secureStorage } from '@/platform/storage';
import { getApplicationTypeForBackend } from '@/services/device';
import { serverNow } from '@/services/dates';
import { getDeviceInfoTracingHeaders } from '@/services/monitoring';
import { expiryWorker } from './expiryWorker';
import { followServerClock } from './serverClock';
import { workerRunner } from './store';

/** How a record that the server says has changed is read again, by the server's name for its kind. */
const liveResources = {
  appointment: {
    resource: 'appointments',
    params: { aggregateWith: 'patient,consultationReason,cardHcd' },
  },
  videoSession: {
    resource: 'videoSessions',
    chunkUrlResource: 'video-sessions',
    params: { aggregateWith: 'cardHcd' },
  },
  document: { resource: 'documents', params: { aggregateWith: 'patient,practitioner,center' } },
};

/** Their lists answer what the patient chose last: an earlier answer that comes later must not replace it. */
const newestListOnly = ['hcd', 'availabilities', 'hcdTlcImmediate', 'users'].map((name) => ({ name }));

/** Says in every answer whose it is; the field is absent while nobody is signed in. */
const extendAction = (action: AnyAction, state?: AnyRecord): AnyAction => {
  const userId = state?.users.item?.id;
  return userId === undefined ? action : { ...action, userId };
};

export function initRestClient(): Rest {
  const url = getEnv('URL');
  const prefix = getEnv('ALGOLIA_PREFIX');
  const endpoints = {
    api: url,
    auth: `${url}/auth`,
    address: getEnv('URL_ADDRESS'),
    defaultApiScope: 'pat',
    algolia: algolia(createAlgoliaClient, {
      appId: getEnv('ALGOLIA_APP_ID'),
      apiKey: getEnv('ALGOLIA_KEY'),
      options: [
        { index: `${prefix}_speciality`, maxHits: 5 },
        { index: `${prefix}_expertise`, maxHits: 0 },
        { index: `${prefix}_practitioner`, maxHits: 5 },
        { index: `${prefix}_center`, maxHits: 2 },
      ],
    }),
  };
  const headers = { 'Application-Type': getApplicationTypeForBackend(), ...getDeviceInfoTracingHeaders() };
  return new Rest(endpoints, { headers }, secureStorage, new MobileCryptoService(cipher), files);
}

let workers: Task[] = [];

/** Starts the workers over a new REST client. Those of an earlier call end, and their requests with them. */
export function runSagaMiddleware(): void {
  const client = initRestClient();
  const mapService = { url: getEnv('URL_MAPBOX'), accessToken: getEnv('MAPBOX_TOKEN') };
  const specialWatchers = { ...suggestionWatchers, ...addressWatchers(mapService) };

  for (const worker of workers) worker.cancel();
  workers = [
    workerRunner.run(crudSaga, client, {
      extendAction,
      specialWatchers,
      disabledConcurrencyResourcesGetList: newestListOnly,
      reportError: crashReporter.reportError,
      headerCallback: followServerClock,
    }),
    workerRunner.run(authSaga, () => {}, client),
    workerRunner.run(expiryWorker),
    workerRunner.run(wsSaga(getEnv('WEBSOCKET_URI'), liveResources, { extendAction, now: serverNow })),
  ];
}

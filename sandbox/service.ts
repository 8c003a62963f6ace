import { anything, filled, record } from './checks';
import { Answer, found, listOf, type Routes } from './route';

/** The file of the speed test, in the size that the app reckons with. */
const SPEED_TEST_FILE = Buffer.alloc(1_500_000);

/** The platform's own state, settings and support. */
export const serviceRoutes: Routes = {
  'GET healthcheck': { bare: true, answer: () => new Answer('ok', { type: 'text/plain' }) },
  'GET healthcheck/status/:service': {
    bare: true,
    answer({ state, params: { service = '' } }) {
      const isUp = found(state.services[service], `service ${service}`);
      return new Answer(isUp ? 'ok' : 'ko', { type: 'text/plain' });
    },
  },
  'GET speed-test': {
    bare: true,
    answer: () => new Answer(SPEED_TEST_FILE, { type: 'application/octet-stream' }),
  },
  'GET pat-public/crypto/publickey': {
    bare: true,
    answer: ({ platform }) => new Answer(platform.envelopes.cipher.publicKeyText, { type: 'text/plain' }),
  },
  'GET pat-public/addressSettings': {
    bare: true,
    answer: ({ platform }) => ({
      addressServerSettingsList: [{ url: `${platform.url()}/address`, enabled: true }],
    }),
  },
  'GET pat-public/applicationSettings': {
    query: listOf(),
    answer: () => ({ patientRequiredVersionAndroid: '1.0.0', patientRequiredVersionIOS: '1.0.0' }),
  },
  'POST pat-public/contacts/support': {
    body: record({ mail: filled, name: filled, object: filled, message: filled }),
    answer({ platform, body }) {
      platform.send({ kind: 'mail', to: 'support', text: `${body.object}\n${body.message}` });
    },
  },
  'POST report/feedback': {
    body: record({ report: filled }),
    answer: () => ({}),
  },
  'POST pat/feedback-tlc': {
    needs: 'patient',
    body: anything,
    answer: () => ({}),
  },
  'POST pat/connection-information': { needs: 'patient', answer: () => ({}) },
  'GET pat/home': { needs: 'patient', query: listOf(), answer: () => ({}) },
};

import { createCipheriv, createDecipheriv, randomBytes } from 'node:crypto';
import * as nodeCrypto from 'node:crypto';
import { combineReducers } from 'redux';
import { createNodeCipher } from '@core/crypto/nodeCipher';
import { coreJsonToModel } from '@/models/createModel';
import { appointments } from '@/models/slices';
import { rootReducer } from '@/store/rootReducer';
import { compare, type Row } from './row';

const ACTIONS = 2_000;

/** An action that concerns no slice: what every dispatch costs. */
function foreignAction(): Promise<Row> {
  const action = { type: 'GET_LIST_SUCCESS', resource: 'nobody', payload: { items: [] } };
  let state = rootReducer(undefined, { type: 'INITIAL_STATE' });
  const identity = (value: unknown = 0) => value;
  const plain = combineReducers(Object.fromEntries(Object.keys(state).map((slice) => [slice, identity])));
  let plainState = plain(undefined, action);
  return compare(
    `${ACTIONS} foreign actions through all slices`,
    1.5,
    () => {
      for (let i = 0; i < ACTIONS; i += 1) state = rootReducer(state, action);
    },
    () => {
      for (let i = 0; i < ACTIONS; i += 1) plainState = plain(plainState, action);
    },
  );
}

const resource = 'appointments';
const record = (id: number) => ({
  id: String(id),
  title: `Rendez-vous ${id}`,
  startDate: '2026-03-02T09:00:00+01:00',
  endDate: '2026-03-02T09:20:00+01:00',
  patient: { id: 111, firstName: 'Anna', lastName: 'Moreau' },
});
const records = Array.from({ length: 5_000 }, (_, id) => record(id));

function listAnswer(): Promise<Row> {
  return compare(
    '5,000 appointments into their slice',
    1.5,
    () =>
      appointments(undefined, {
        type: 'GET_LIST_SUCCESS',
        resource,
        isReplace: true,
        payload: { items: records, total: records.length },
      }),
    () => ({ items: records.map((one) => coreJsonToModel(resource, one)), total: records.length }),
  );
}

function merges(): Promise<Row> {
  const full = appointments(undefined, { type: 'SET_ITEMS', resource, payload: { items: records } });
  return compare(
    '200 one-record merges into 5,000',
    3,
    () => {
      let state = full;
      for (let id = 0; id < 4_000; id += 20)
        state = appointments(state, {
          type: 'GET_ONE_SUCCESS',
          resource,
          target: 'list',
          payload: record(id),
        });
    },
    () => {
      let { items } = full;
      for (let id = 0; id < 4_000; id += 20) {
        const changed = coreJsonToModel(resource, record(id));
        items = items.map((one) => (one.id === changed.id ? changed : one));
      }
    },
  );
}

async function encryption(): Promise<Row> {
  const cipher = createNodeCipher(nodeCrypto);
  const [key, iv] = [await cipher.generateKey(), await cipher.generateIv()];
  const body = new TextEncoder().encode(JSON.stringify({ text: randomBytes(512 * 1024).toString('hex') }));
  return compare(
    'encrypting and decrypting 1 MB of JSON',
    1.5,
    async () => cipher.decrypt(await cipher.encrypt(body, key, iv), key, iv),
    () => {
      const [rawKey, rawIv] = [Buffer.from(key, 'hex'), Buffer.from(iv, 'hex')];
      const encryption = createCipheriv('aes-256-cbc', rawKey, rawIv);
      const text = Buffer.concat([encryption.update(body), encryption.final()]);
      const decryption = createDecipheriv('aes-256-cbc', rawKey, rawIv);
      return Buffer.concat([decryption.update(text), decryption.final()]);
    },
  );
}

export const coreRows = async (): Promise<Row[]> => [
  await foreignAction(),
  await listAnswer(),
  await merges(),
  await encryption(),
];

/*
 * Runs the request workers against fake servers and judges them by three traces: the log of
 * dispatched actions, the callbacks of the caller, and what was sent or aborted. A test builds its
 * workers with `startWorkers`, dispatches, and awaits `settle` or moves fake time on before it
 * looks. Where the order of answers matters, `patientServer` holds each request open until the
 * test resolves or rejects it by its index, and `silentServer` leaves requests open so that
 * cancelling can be seen. The log is one array shared by workers and test, so its order is part of
 * most expectations.
 */
import { call, put } from 'redux-saga/effects';
import { afterEach, describe, expect, it, vi } from 'vitest';
import { actionsGeneratorV2 } from '../actions/actionsGeneratorV2';
import { serialActions } from '../serial/serialActions';
import type { AnyAction, AnyRecord, CrudAction } from '../types';
import { settle, startWorkers } from './testRig';
import type { CrudSagaOptions, RestLike, RestRequest } from './types';

const appointments = actionsGeneratorV2({ resource: 'appointments' });
/**
 * The status is 401 whatever the code, so a test that passes another code shows that the code
 * alone decides: `EXPIRED_JWT` brings `CLEAR_SESSION` below, `NOT_FOUND` does not.
 */
const refusal = (code: string) => Object.assign(new Error('refused'), { status: 401, code });
const answering = (data: unknown): Partial<RestLike> => ({ crudActions: async () => ({ data }) });
/**
 * The rejection is made inside the function, at the time of the call. A promise rejected
 * beforehand would count as unhandled until a worker picked it up.
 */
const refusing = (error: Error): Partial<RestLike> => ({ crudActions: () => Promise.reject(error) });

// Fake timers and a stubbed `fetch` are global to the whole run of this module. Left in place,
// they would change how the next test waits and what it fetches.
afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

describe('the actions of one request', () => {
  // `nextActions` takes functions that make an action as well as plain actions. The first case
  // also passes functions that give `undefined` or a mere string, and expects neither to reach the
  // log.
  const next = () => ({ type: 'NEXT' });
  const address = { type: 'SEARCH_ADDRESS', resource: 'search', payload: { q: 'lyon' } };
  const addressDown: Partial<RestLike> = { addressActions: () => Promise.reject(new Error('down')) };
  // Stands in for the backup search: it announces its outcome at once, under the name the waiting
  // address search listens for. With `SUCCESS` the search ends in `onSuccess`, with `FAILED` in
  // `onError`.
  const backup = (outcome: string): CrudSagaOptions => ({
    specialWatchers: {
      SEARCH_ADDRESS_BACKUP: {
        kind: 'latest',
        *worker() {
          yield put({ type: `SEARCH_ADDRESS_BACKUP_${outcome}`, payload: ['place'] });
        },
      },
    },
  });
  // A case holds its name, the action, the server, the whole expected log as one string, and
  // options for the workers. Since the string is compared in full, an extra, missing or swapped
  // action fails the case.
  const cases: [string, CrudAction, Partial<RestLike>, string, CrudSagaOptions?][] = [
    [
      'a success',
      appointments.create(
        { centerId: 7 },
        { nextActions: [() => undefined, () => 'no action' as never, next, { type: 'LAST' }] },
      ),
      answering({ id: 42 }),
      'CREATE CREATE_LOADING ADD_LOADING CREATE_SUCCESS REMOVE_LOADING onSuccess NEXT LAST',
    ],
    [
      'a success that no slice may see',
      appointments.create({}, { updateStore: false, nextActions: [next] }),
      answering({ id: 42 }),
      'CREATE ADD_LOADING REMOVE_LOADING onSuccess NEXT',
    ],
    [
      'a refusal',
      appointments.getOne(1),
      refusing(refusal('NOT_FOUND')),
      'GET_ONE GET_ONE_LOADING ADD_LOADING REMOVE_LOADING ADD_ERROR CRUD_FAILURE onError',
    ],
    [
      'a lost session',
      appointments.getOne(1),
      refusing(refusal('EXPIRED_JWT')),
      'GET_ONE GET_ONE_LOADING ADD_LOADING REMOVE_LOADING ADD_ERROR CLEAR_SESSION CRUD_FAILURE onError',
    ],
    [
      'a refusal that no slice may see',
      appointments.getOne(1, { updateStore: false }),
      refusing(refusal('NOT_FOUND')),
      'GET_ONE ADD_LOADING REMOVE_LOADING ADD_ERROR onError',
    ],
    [
      'an address search that the backup answers',
      address,
      addressDown,
      'SEARCH_ADDRESS SEARCH_ADDRESS_LOADING ADD_LOADING ANNOUNCEMENT REMOVE_LOADING ADD_ERROR CRUD_FAILURE ' +
        'SEARCH_ADDRESS_BACKUP SEARCH_ADDRESS_BACKUP_SUCCESS SEARCH_ADDRESS_SUCCESS REMOVE_LOADING onSuccess',
      backup('SUCCESS'),
    ],
    [
      'an address search that nobody answers',
      address,
      addressDown,
      'SEARCH_ADDRESS SEARCH_ADDRESS_LOADING ADD_LOADING ANNOUNCEMENT REMOVE_LOADING ADD_ERROR CRUD_FAILURE ' +
        'SEARCH_ADDRESS_BACKUP SEARCH_ADDRESS_BACKUP_FAILED onError',
      backup('FAILED'),
    ],
  ];

  it.each(cases)('come in their order for %s', async (_, action, rest, expected, options) => {
    // The settings of the address server are fetched before an address search, so the last two
    // cases need a `fetch` that answers. A 500 makes them fall back to the default server.
    vi.stubGlobal('fetch', async () => new Response('', { status: 500 }));
    const { dispatch, log, types } = startWorkers(rest, options);
    // Callbacks write into the same log as the actions, which is how `onSuccess` can be expected
    // after `REMOVE_LOADING` and before `NEXT`.
    const note = (type: string) => () => void log.push({ type });
    // The callbacks come after the spread so that they replace those of the action, if it has
    // some.
    dispatch({ ...action, onSuccess: note('onSuccess'), onError: note('onError') });
    await settle();
    expect(types().join(' ')).toBe(expected);
  });

  it('carry the answer, the request and what the app adds', async () => {
    // Gets the action and the state, and gives back the action to dispatch. It must keep the
    // fields it was given, as the spread does, or the slices would miss them.
    const extendAction = (action: AnyAction, state: AnyRecord) => ({
      ...action,
      userId: state.users.item.id,
    });
    const { dispatch, log } = startWorkers(answering({}), {
      state: { users: { item: { id: 5 } } },
      extendAction,
    });
    dispatch(appointments.delete(42, { params: { reason: 'moved' } }));
    await settle();
    // The server answered with an empty object, so the 42 in `payload` can only come from the
    // request. `query` carries the full request, with its `params`, while `payload` holds what the
    // slice needs to find the record.
    expect(log.find(({ type }) => type === 'DELETE_SUCCESS')).toMatchObject({
      resource: 'appointments',
      payload: { id: 42 },
      query: { id: 42, params: { reason: 'moved' } },
      userId: 5,
    });
  });

  it('hold no password once the request has failed', async () => {
    const { dispatch, log } = startWorkers(refusing(refusal('WRONG')));
    // The same password stands at two depths, directly in the payload and inside `extra`, so
    // hiding only the top level would not be enough.
    dispatch(
      appointments.create({ login: 'a@b.fr', password: 'hunter2', extra: { newPassword: 'hunter2' } }),
    );
    await settle();
    const failures = log.filter(({ type }) => type === 'CRUD_FAILURE' || type === 'ADD_ERROR');
    // Without this count the test would also pass if no failure had been logged at all.
    expect(failures).toHaveLength(2);
    // The login must still be there: it proves that the failures carry the request, and that the
    // password is missing because it was taken out.
    expect(JSON.stringify(failures)).toContain('a@b.fr');
    expect(JSON.stringify(failures)).not.toContain('hunter2');
  });
});

it('stays a success when what follows it throws', async () => {
  const reportError = vi.fn();
  const { dispatch, types } = startWorkers(answering({ id: 42 }), { reportError });
  const fault = new Error('a screen that is gone');
  const fail = () => {
    throw fault;
  };
  const onError = vi.fn();
  // `fail` is used twice, as the callback and as the first of the next actions, with `LAST` behind
  // it to show that one fault does not stop the rest.
  dispatch({ ...appointments.create({}), onSuccess: fail, onError, nextActions: [fail, { type: 'LAST' }] });
  await settle();
  expect(types().slice(-3)).toEqual(['CREATE_SUCCESS', 'REMOVE_LOADING', 'LAST']);
  // One report for each of the two throws, both with the original error. `onError` stays silent,
  // because the request itself had already succeeded.
  expect(reportError.mock.calls).toEqual([[fault], [fault]]);
  expect(onError).not.toHaveBeenCalled();
});

/** A server that answers when it is told to, in any order. */
function patientServer(options?: CrudSagaOptions & { state?: AnyRecord }) {
  // In the order in which the workers sent them, follow-up reads included, so an index below names
  // a request by its turn.
  const requests: { resolve: (data: unknown) => void; reject: (error: Error) => void }[] = [];
  // The promise stays open until the test settles it. `resolve` wraps the value as `{ data }`, the
  // shape in which the workers expect an answer, and `reject` passes the error on as it is.
  const crudActions = () =>
    new Promise<{ data: unknown }>((resolve, reject) =>
      requests.push({ resolve: (data) => resolve({ data }), reject }),
    );
  const workers = startWorkers({ crudActions }, options);
  return {
    ...workers,
    requests,
    // What the slices were given, in order of arrival. An answer held back as outdated has no
    // `_SUCCESS` action and so leaves no trace here. It is a function because the log goes on
    // growing.
    answers: () => workers.log.filter(({ type }) => type.endsWith('_SUCCESS')).map(({ payload }) => payload),
  };
}

describe('the answer to a patient who has signed out since', () => {
  it.each([
    ['nobody', null],
    ['another patient', { id: 6, token: 'U' }],
  ])('changes nothing for %s', async (_, item) => {
    // The workers get this very object, and the test swaps `item` in it later to play the sign-out
    // while both requests are open.
    const state = { users: { item: { id: 5, token: 'T' } as AnyRecord | null } };
    const { dispatch, log, types, requests } = patientServer({ state });
    const [onSuccess, onError] = [vi.fn(), vi.fn()];
    dispatch({ ...appointments.getList(), onSuccess, onError });
    dispatch({ ...appointments.getOne(1), onSuccess, onError });
    await settle();
    // Empties the array in place and so drops the actions of the sending phase. A new array would
    // not do, as the workers keep writing to this one.
    log.length = 0;
    state.users.item = item;
    requests[0]?.resolve({ items: [{ id: 1 }] });
    // One answer and one refusal, as both must be kept from whoever is signed in now. An expired
    // login of the old session must not end the new one.
    requests[1]?.reject(refusal('EXPIRED_JWT'));
    await settle();
    expect(types()).toEqual(['REMOVE_LOADING', 'REMOVE_LOADING']);
    // Both callers are still told, so that no screen waits for ever, but with `LOGIN_CHANGED` in
    // place of the answer or of the refusal.
    expect(onError.mock.calls.map(([{ code }]) => code)).toEqual(['LOGIN_CHANGED', 'LOGIN_CHANGED']);
    expect(onSuccess).not.toHaveBeenCalled();
  });

  it('does not end the next session of the same patient', async () => {
    const state = { users: { item: { id: 5, token: 'T' } } };
    const { dispatch, log, types, requests } = patientServer({ state });
    dispatch(appointments.getOne(1));
    await settle();
    // Only the token changes and the id stays 5, so comparing users by id would miss this new
    // session.
    state.users.item = { id: 5, token: 'U' };
    requests[0]?.reject(refusal('EXPIRED_JWT'));
    await settle();
    expect(types()).not.toContain('CLEAR_SESSION');
    expect(log.at(-1)).toMatchObject({ type: 'CRUD_FAILURE', error: { message: 'refused' } });
    // The message is kept but the 401 is gone, so the failure no longer looks like a refused login
    // to whoever reads it from the action.
    expect(log.at(-1)?.error.status).toBeUndefined();
  });
});

describe('of answers that cross', () => {
  // Two states of the same record. `old` is what the platform knew first, and the status tells in
  // an expectation which of the two won.
  const [old, fresh] = [
    { id: 1, status: 'WAITING' },
    { id: 1, status: 'STARTED' },
  ];
  // With the target `list` a read fills a place in the list and not the open record. `isOfItem` is
  // false for it, so two live reads of different records don't replace each other.
  const live = (id: number) => appointments.getOne(id, { target: 'list' });
  // A case holds its name, two actions in the order of sending, their answers at the same indexes,
  // and the payloads that should reach the slices. The payloads stand in order of arrival, so that
  // of the second request comes first.
  const cases: [string, CrudAction[], unknown[], unknown[]][] = [
    ['the newest read of a record counts', [live(1), live(1)], [old, fresh], [fresh, fresh]],
    [
      'the newest save of a record counts',
      [appointments.patchOne(old), appointments.patchOne(fresh)],
      [old, fresh],
      [fresh],
    ],
    ['reads of two records both count', [live(1), live(2)], [fresh, { id: 2 }], [{ id: 2 }, fresh]],
    [
      'the newest open record stays',
      [appointments.getOne(1), appointments.getOne(2)],
      [fresh, { id: 2 }],
      [{ id: 2 }],
    ],
    [
      'an older list takes over the newer record',
      [appointments.getList(), live(1)],
      [{ items: [old, { id: 2 }] }, fresh],
      [fresh, { items: [fresh, { id: 2 }] }],
    ],
    [
      'an older list does not bring back what was deleted',
      [appointments.getList(), appointments.delete(1)],
      [{ items: [old, { id: 2 }] }, {}],
      [expect.objectContaining({ id: 1 }), { items: [{ id: 2 }] }],
    ],
    [
      'the open record takes over what a live read has brought meanwhile',
      [appointments.getOne(1), live(1)],
      [old, fresh],
      [fresh, fresh],
    ],
    [
      'a save still reaches the list when the record was opened meanwhile',
      [appointments.patchOne(fresh), appointments.getOne(1)],
      [fresh, old],
      [old, fresh],
    ],
    [
      'an older list stays away from the newer answer to the same question',
      [appointments.getList({ limit: 40 }), appointments.getList({ limit: 10 })],
      [{ items: [old] }, { items: [fresh] }],
      [{ items: [fresh] }],
    ],
    [
      'lists of two questions both count',
      [appointments.getList({ centerId: 7 }), appointments.getList()],
      [{ items: [old] }, { items: [fresh] }],
      [{ items: [fresh] }, { items: [old] }],
    ],
  ];

  it.each(cases)('%s', async (_, actions, data, expected) => {
    const { dispatch, requests, answers } = patientServer();
    actions.forEach(dispatch);
    await settle();
    // The second request is answered first. Take the list crossed by a deletion: answer 1 makes
    // `noteRecord` mark id 1 as gone in the list's `newerRecords`, then answer 0 brings ids 1 and
    // 2, and `withNewerRecords` leaves only 2. With two saves, the earlier turn becomes outdated
    // instead, and only `fresh` is seen.
    for (const index of [1, 0]) {
      requests[index]?.resolve(data[index]);
      // The first answer must be taken in completely before the next one comes, or the order under
      // test would not be certain.
      await settle();
    }
    expect(answers()).toEqual(expected);
  });

  it.each([
    ['deletion does not bring the record back', appointments.delete(1), {}, []],
    [
      'save does not undo it',
      appointments.patchOne(fresh),
      fresh,
      [{ ...fresh, cardHcd: { name: 'Dr. Morel' } }],
    ],
  ])('a list that was asked for during a %s', async (_, change, answer, expected) => {
    const { dispatch, requests, answers } = patientServer();
    dispatch(change);
    dispatch(appointments.getList());
    await settle();
    requests[0]?.resolve(answer);
    await settle();
    // The list answers as if the change had not happened yet: it still has the old status, and id
    // 1 even after the deletion. `cardHcd` is joined by the list alone, and must survive when the
    // saved fields are laid over the record.
    requests[1]?.resolve({ items: [{ ...old, cardHcd: { name: 'Dr. Morel' } }, { id: 2 }] });
    await settle();
    // Only the last payload counts here, as the answer to the change itself comes before it.
    expect(answers().at(-1)).toEqual({ items: [...expected, { id: 2 }] });
  });

  it('a list that was asked for during a save keeps what a live read has brought after it', async () => {
    const { dispatch, requests, answers } = patientServer();
    [appointments.patchOne(old), live(1), appointments.getList()].forEach(dispatch);
    await settle();
    // Answered in the order of sending. The save notes `old` for the list sent after it, then the
    // live read replaces that note with `fresh`, because the list already holds one for id 1.
    // Without the second step the list's own `fresh` would be overwritten with `old`.
    for (const [index, answer] of [old, fresh, { items: [fresh] }].entries()) {
      requests[index]?.resolve(answer);
      await settle();
    }
    expect(answers().at(-1)).toEqual({ items: [fresh] });
  });

  it('a record that came live while an older list was on its way is read once more', async () => {
    const { dispatch, requests, answers } = patientServer();
    dispatch(appointments.getList());
    dispatch(live(1));
    await settle();
    requests[1]?.resolve(fresh);
    await settle();
    // The list lacks id 1, though a live read brought it meanwhile. `missingReads` finds the gap
    // and asks for that read once more, as the list would otherwise wipe the record from the
    // screen.
    requests[0]?.resolve({ items: [{ id: 2 }] });
    await settle();
    // This request exists only if the follow-up was sent. If it was not, the optional chaining
    // does nothing and the last expected payload is missing.
    requests[2]?.resolve(fresh);
    await settle();
    expect(answers()).toEqual([fresh, { items: [{ id: 2 }] }, fresh]);
  });

  it('a save that a live read has overtaken is followed by one more read', async () => {
    const { dispatch, requests, answers } = patientServer();
    dispatch(appointments.patchOne(old));
    dispatch(live(1));
    await settle();
    requests[1]?.resolve(fresh);
    await settle();
    // The late answer to the save stays out of the log. The live read may or may not have seen
    // that save, so the slice waits for a new read instead.
    requests[0]?.resolve(old);
    await settle();
    // `isCancelled` appears in this answer alone, which proves that the third request was made and
    // its result taken in.
    requests[2]?.resolve({ ...fresh, isCancelled: true });
    await settle();
    expect(answers()).toEqual([fresh, { ...fresh, isCancelled: true }]);
  });

  it('the newest list wins where a resource asks for it, and every caller gets an answer', async () => {
    const { dispatch, requests, answers } = patientServer({
      disabledConcurrencyResourcesGetList: [{ name: 'appointments' }],
    });
    const told: unknown[] = [];
    const onSuccess = (data: unknown) => void told.push(data);
    dispatch(appointments.getList({ q: 'a' }, { onSuccess }));
    // A further page adds to a list and replaces none, so it makes no other list outdated. It can
    // become outdated itself, as this one does once the list for `b` is sent.
    dispatch(appointments.getList({ q: 'a', page: 1 }, { onSuccess, isReplace: false }));
    dispatch(appointments.getList({ q: 'b' }, { onSuccess }));
    dispatch(appointments.getList({ q: 'b', page: 1 }, { onSuccess, isReplace: false }));
    await settle();
    // Each answer is simply its index, so the numbers below name the requests. The lists for `a`
    // (0 and 1) come last and reach only their callers, while those for `b` (2 and 3) reach the
    // slices too.
    for (const index of [2, 3, 0, 1]) requests[index]?.resolve(index);
    await settle();
    expect(answers()).toEqual([2, 3]);
    expect(told).toEqual([2, 3, 0, 1]);
  });
});

describe('the credentials of a request', () => {
  const patient = { item: { token: 'T', refresh: 'R' } };
  const demo = { item: { ...patient.item, userPatientInformation: { isDemo: true } } };
  // A case holds its name, the state, the fields that change a plain list request, and the
  // credentials expected in the payload sent. An `undefined` there means that this credential must
  // stay behind.
  const cases: [string, AnyRecord, Partial<CrudAction>, AnyRecord][] = [
    ['a private read', { users: patient }, {}, { token: 'T', refresh: undefined }],
    ['a public read', { users: patient }, { scope: 'pat-public' }, { token: undefined }],
    ['a public read of a demo user', { users: demo }, { scope: 'pat-public' }, { token: 'T' }],
    ['an authentication request', { users: patient }, { scope: 'auth' }, { token: 'T', refresh: 'R' }],
    [
      'the request to delete the account',
      { users: patient },
      { type: 'CREATE', resource: 'deleteUserRequests' },
      { token: 'T', refresh: 'R' },
    ],
    [
      'two accounts in the store',
      { users: patient, authentication: { item: { token: 'A', refresh: 'A' } } },
      { scope: 'auth' },
      { token: 'A', refresh: 'R' },
    ],
    ['a token given with the request', {}, { payload: { params: { token: 'P' } } }, { token: 'P' }],
  ];

  it.each(cases)('are right for %s', async (_, state, fields, expected) => {
    const sent: RestRequest[] = [];
    const crudActions = async (request: RestRequest) => {
      sent.push(request);
      return { data: {} };
    };
    const { dispatch } = startWorkers({ crudActions }, { state });
    // The fields are spread last, so a case can turn the list request into another type, resource
    // or scope.
    dispatch({ ...appointments.getList(), ...fields });
    await settle();
    expect(sent[0]?.payload).toMatchObject(expected);
  });
});

describe('the address server', () => {
  const settings = (...servers: AnyRecord[]) => Response.json({ addressServerSettingsList: servers });
  it.each([
    ['the first enabled one', () => settings({ enabled: false, url: 'a' }, { enabled: true, url: 'b' }), 'b'],
    ['the default one when none is enabled', () => settings({ enabled: false, url: 'a' }), 'http://default'],
    ['the default one when the settings fail', () => new Response('', { status: 503 }), 'http://default'],
  ])('is %s', async (_, answer, expected) => {
    // A new response is made for each call, since the body of one can be read only once.
    vi.stubGlobal('fetch', async () => answer());
    const reverseAddressActions = vi.fn(async () => ({ data: [] }));
    startWorkers({ reverseAddressActions }).dispatch({
      type: 'REVERSE_ADDRESS',
      resource: 'reverse',
      payload: {},
    });
    await settle();
    // The server is the first argument of the call. The rest of the request is of no interest
    // here.
    expect(reverseAddressActions).toHaveBeenCalledWith(expected, expect.anything());
  });
});

it('gives up on settings of the address server that never come', async () => {
  vi.useFakeTimers();
  vi.stubGlobal(
    'fetch',
    (_url: string, { signal }: RequestInit) =>
      new Promise((_resolve, reject) => signal?.addEventListener('abort', () => reject(signal.reason))),
  );
  const onError = vi.fn();
  startWorkers({}).dispatch({ type: 'SEARCH_ADDRESS', resource: 'search', payload: { q: 'lyon' }, onError });
  // Fake time runs the workers' own time limit, whose abort is the only thing that ends this
  // `fetch`. The async form also lets promises settle between timers, which the sagas need to move
  // on.
  await vi.advanceTimersByTimeAsync(60_000);
  expect(onError).toHaveBeenCalledOnce();
});

/** A server that never answers, and says which requests were aborted. */
function silentServer() {
  const sent: string[] = [];
  const aborted: string[] = [];
  // Notes the name at the sending and again at the abort. The promise itself stays open even then,
  // so a worker can leave it only by being cancelled.
  const wait = (name: string, signal?: AbortSignal) => {
    sent.push(name);
    signal?.addEventListener('abort', () => aborted.push(name));
    return new Promise<never>(() => {});
  };
  return { sent, aborted, wait };
}

describe('running requests', () => {
  it('are all sent at once, but one at a time where a resource asks for it', async () => {
    const { sent, aborted, wait } = silentServer();
    const { dispatch, types } = startWorkers(
      { crudActions: ({ payload, signal }) => wait(payload?.name, signal) },
      { disabledConcurrencyResourcesGetList: [{ name: 'users' }] },
    );
    // The generator needs its own setting besides that of the workers. Its actions carry the
    // resource in their type, as in `GET_LIST_LOADING/users`, which is why `beginTurn` takes only
    // the part before the slash.
    const alone = actionsGeneratorV2({
      resource: 'users',
      disableConcurrency: { isGetListDisableConcurrency: true },
    });
    dispatch(appointments.getList({ name: 'a' }));
    dispatch(appointments.getList({ name: 'b' }));
    dispatch(alone.getList({ name: 'c' }));
    dispatch(alone.getList({ name: 'd' }));
    await settle();
    expect(sent).toEqual(['a', 'b', 'c', 'd']);
    // Only `c` is given up, for `d`. The two lists of appointments run side by side, though they
    // are of the same type too.
    expect(aborted).toEqual(['c']);
    expect(types()).toContain('GET_LIST_LOADING/users');
  });

  it('are aborted with the workers and announce no outcome', async () => {
    const { aborted, wait } = silentServer();
    const { dispatch, types, stop } = startWorkers({ crudActions: ({ signal }) => wait('a', signal) });
    dispatch(appointments.getList());
    await settle();
    stop();
    await settle();
    expect(aborted).toEqual(['a']);
    // `REMOVE_LOADING` still comes after the stop, so the loading count is not left too high, but
    // neither a success nor a failure does.
    expect(types()).toEqual(['GET_LIST', 'GET_LIST_LOADING', 'ADD_LOADING', 'REMOVE_LOADING']);
  });

  it('survive a callback that throws in another one', async () => {
    const { dispatch, types } = startWorkers(refusing(refusal('NOT_FOUND')));
    dispatch({
      ...appointments.getOne(1),
      onError: () => {
        throw new Error('a screen that is gone');
      },
    });
    await settle();
    // Sent after the first callback has thrown. Its failure can only be logged if the watcher is
    // still running.
    dispatch(appointments.getOne(2));
    await settle();
    expect(types().filter((type) => type === 'CRUD_FAILURE')).toHaveLength(2);
  });

  it('take no answer that the backup gave to another address search', async () => {
    vi.stubGlobal('fetch', async () => new Response('', { status: 500 }));
    const { dispatch } = startWorkers(
      { reverseAddressActions: () => Promise.reject(new Error('down')) },
      {
        specialWatchers: {
          REVERSE_ADDRESS_BACKUP: {
            kind: 'latest',
            *worker(_rest, { payload }) {
              // A pause, so that the second search can start before the first backup answers. As
              // the watcher is of the kind `latest`, it then drops the first worker.
              yield call(() => Promise.resolve());
              // Echoes the place that was asked for, so the text in `ends` shows whose answer a
              // search was given.
              yield put({ type: 'REVERSE_ADDRESS_BACKUP_SUCCESS', payload });
            },
          },
        },
      },
    );
    const ends: unknown[] = [];
    const search = (place: string) => ({
      type: 'REVERSE_ADDRESS',
      resource: 'reverse',
      payload: place,
      onSuccess: (found: string) => void ends.push(`${place}: ${found}`),
      onError: () => void ends.push(`${place}: failed`),
    });
    for (const place of ['Lyon', 'Brest']) dispatch(serialActions.serial([() => search(place)], false));
    await settle();
    // Only the backup for Brest answers. Lyon must end as failed and not take that answer for its
    // own, which would read `Lyon: Brest`.
    expect(ends).toEqual(['Lyon: failed', 'Brest: Brest']);
  });

  it('search at most once in 700 ms, for the newest text, and drop the search before', async () => {
    vi.useFakeTimers();
    const { sent, aborted, wait } = silentServer();
    const { dispatch } = startWorkers(
      {},
      {
        specialWatchers: {
          SEARCH: {
            kind: 'throttled',
            *worker(_rest, { text }) {
              try {
                yield call(wait, text);
              } finally {
                // The call never returns, so this runs only when the saga is cancelled, which
                // makes the list a record of dropped searches.
                aborted.push(text);
              }
            },
          },
        },
      },
    );
    for (const text of ['d', 'de', 'den', 'dent', 'denti']) dispatch({ type: 'SEARCH', text });
    await vi.advanceTimersByTimeAsync(699);
    // The first text goes out at once and opens the 700 ms. The four that follow wait, each
    // replacing the one before, so at 699 ms nothing else has been sent.
    expect(sent).toEqual(['d']);
    await vi.advanceTimersByTimeAsync(1);
    expect(sent).toEqual(['d', 'denti']);
    // `de`, `den` and `dent` are in neither list, since they were replaced before a worker started
    // for them.
    expect(aborted).toEqual(['d']);
  });
});

describe('a read that nobody pressed for', () => {
  const read = (options: Partial<CrudAction>) => ({ ...appointments.getOne(1), ...options });
  const lost = () => Promise.reject(new Error('Failed to fetch'));

  it('leaves a platform in peace that is down for long', async () => {
    vi.useFakeTimers();
    const crudActions = vi.fn<RestLike['crudActions']>(async () => ({ data: {} }));
    const { dispatch } = startWorkers({ crudActions });
    dispatch(read({ repeatWhile: () => true }));
    await vi.advanceTimersByTimeAsync(60_000);
    expect(crudActions.mock.calls.length).toBeGreaterThan(3);
    // Forgets the calls of the first minute but keeps the answer, so the count below covers the
    // following hour alone.
    crudActions.mockClear();
    await vi.advanceTimersByTimeAsync(3_600_000);
    expect(crudActions.mock.calls.length).toBeLessThan(80);
  });

  // A case gives the options, the callback that should be told, and the number of requests sent.
  // The server fails for 2500 ms and answers afterwards. A live change ends in `onError` after 3,
  // so its tries all fall within that time, while the third try of the repeated read comes later
  // and succeeds.
  it.each([
    ['is repeated until it is answered', { repeatWhile: () => true }, 'onSuccess', 3],
    ['ends with the screen that wanted it', { repeatWhile: () => false }, 'onError', 1],
    ['is repeated for a live change', { originalAction: 'UPDATED' }, 'onError', 3],
    ['but not for a patient who can press again', {}, 'onError', 1],
  ])('%s', async (_, options, told, sent) => {
    vi.useFakeTimers();
    const crudActions = vi.fn<RestLike['crudActions']>(lost);
    const { dispatch } = startWorkers({ crudActions });
    const heard: string[] = [];
    const onSuccess = () => void heard.push('onSuccess');
    const onError = () => void heard.push('onError');
    dispatch(read({ ...options, onSuccess, onError }));
    await vi.advanceTimersByTimeAsync(2500);
    // Replaces the failing server for the calls still to come, while those already made keep
    // counting.
    crudActions.mockResolvedValue({ data: { id: 1 } });
    await vi.advanceTimersByTimeAsync(60_000);
    expect(crudActions).toHaveBeenCalledTimes(sent);
    // Exactly one callback in the end: a failure that is followed by another try is not told to
    // the caller.
    expect(heard).toEqual([told]);
  });
});

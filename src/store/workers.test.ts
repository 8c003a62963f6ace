import { afterEach, expect, it, vi } from 'vitest';
import type { AnyAction } from '@core/types';
import { Events } from '@/services/events';
import { resourceActions } from './resourceActions';
import { store } from './store';
import { runSagaMiddleware } from './workers';

const { pat, shared } = resourceActions;

interface Request {
  url: string;
  headers: Headers;
  signal?: AbortSignal | null;
  answer: (body: unknown) => void;
}

/** A server that answers when it is told to. */
function listenToRequests() {
  const requests: Request[] = [];
  vi.stubGlobal('fetch', (url: string, { headers, signal }: RequestInit = {}) => {
    return new Promise<Response>((resolve, reject) => {
      const answer = (body: unknown) =>
        resolve(new Response(JSON.stringify(body), { headers: { 'content-type': 'application/json' } }));
      signal?.addEventListener('abort', () => reject(signal.reason));
      requests.push({ url, headers: new Headers(headers), signal, answer });
    });
  });
  return requests;
}

afterEach(() => {
  vi.unstubAllGlobals();
});

it('asks the platform as this app, and says in the answer whose it is', async () => {
  const requests = listenToRequests();
  const heard: AnyAction[] = [];
  const stop = Events.listen((event) => heard.push(event));
  runSagaMiddleware();
  store.dispatch(shared.usersActions.setItem({ id: 7 }));
  store.dispatch(pat.specialitiesActions.getList({}));
  await vi.waitFor(() => expect(requests).toHaveLength(1));

  const [request] = requests;
  expect(request?.url).toMatch(/^http:\/\/localhost:8100\/pat-public\/specialities\?/);
  expect(request?.headers.get('Application-Type')).toBe('APP_PUBLIC');
  expect(request?.headers.get('User-Agent')).toMatch(/^Kelvo-Mobile\//);

  request?.answer({ items: [{ id: 1 }], total: 1 });
  await vi.waitFor(() => expect(store.getState().specialities.items).toEqual([{ id: 1 }]));
  await vi.waitFor(() =>
    expect(heard).toContainEqual(expect.objectContaining({ type: 'GET_LIST_SUCCESS', userId: 7 })),
  );
  stop();
});

it('leaves one set of workers after a restart, and nothing of the requests before it', async () => {
  const requests = listenToRequests();
  runSagaMiddleware();
  store.dispatch(pat.practitionersActions.getList({}));
  await vi.waitFor(() => expect(requests).toHaveLength(1));

  runSagaMiddleware();
  expect(requests[0]?.signal?.aborted).toBe(true);
  store.dispatch(pat.instructionsActions.getList({}));
  await vi.waitFor(() => expect(requests).toHaveLength(2));
  requests[1]?.answer({ items: [{ id: 2 }], total: 1 });
  await vi.waitFor(() => expect(store.getState().instructions.items).toEqual([{ id: 2 }]));
  expect(requests).toHaveLength(2);
  expect(store.getState().practitioners).toMatchObject({ items: [], error: null });
});

it('shows the practitioners of the newest search, whichever answer comes last', async () => {
  const requests = listenToRequests();
  runSagaMiddleware();
  const search = pat.hcdActions.getActions().search;
  store.dispatch(search({ page: 0 }, { objectType: 'speciality', shortName: 'dentiste' }));
  store.dispatch(search({ page: 0 }, { objectType: 'speciality', shortName: 'cardiologue' }));
  await vi.waitFor(() => expect(requests).toHaveLength(2));
  requests[1]?.answer({ items: [{ id: 'cardiologue' }], total: 1 });
  await vi.waitFor(() => expect(store.getState().hcd.items).toHaveLength(1));
  requests[0]?.answer({ items: [{ id: 'dentiste' }], total: 1 });
  await vi.waitFor(() => expect(store.getState().loading).toEqual([]));
  expect(store.getState().hcd.items).toMatchObject([{ id: 'cardiologue' }]);
});

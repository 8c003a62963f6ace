import { buffers, type Task } from 'redux-saga';
import { actionChannel, cancel, delay, fork, take } from 'redux-saga/effects';
import type { AnyAction } from '../types';
import type { Worker } from './types';

type ActionWorker = (action: AnyAction) => Worker;

/**
 * Starts the first action of a burst at once, then at most one per `milliseconds`: the newest that waits.
 * Each start cancels the worker before it, so that only the answer to the newest action arrives.
 */
export function* throttleWithCancel(milliseconds: number, pattern: string, worker: ActionWorker): Worker {
  const newest = yield actionChannel(pattern, buffers.sliding(1));
  let running: Task | undefined;
  while (true) {
    const action: AnyAction = yield take(newest);
    if (running) yield cancel(running);
    running = yield fork(worker, action);
    yield delay(milliseconds);
  }
}

/** Starts every action, and first cancels the worker that still runs for the same key. */
export function* takeLatestPerKey(
  keyOf: (action: AnyAction) => unknown,
  pattern: string,
  worker: ActionWorker,
): Worker {
  const running = new Map<unknown, Task>();
  while (true) {
    const action: AnyAction = yield take(pattern);
    const key = keyOf(action);
    const previous = running.get(key);
    if (previous) yield cancel(previous);
    running.set(key, yield fork(worker, action));
  }
}

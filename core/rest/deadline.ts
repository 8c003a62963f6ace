/** Runs a request under a signal that fires with the caller's own or when the time is up. */
export async function withDeadline<Result>(
  milliseconds: number,
  callerSignal: AbortSignal | undefined,
  run: (signal: AbortSignal) => Promise<Result>,
): Promise<Result> {
  const abort = new AbortController();
  const stop = () => abort.abort();
  let isTimeUp = false;
  const timer = setTimeout(() => {
    isTimeUp = true;
    stop();
  }, milliseconds);
  callerSignal?.addEventListener('abort', stop);
  if (callerSignal?.aborted) stop();

  try {
    return await run(abort.signal);
  } catch (error) {
    throw isTimeUp ? new Error('The server did not answer in time') : error;
  } finally {
    clearTimeout(timer);
    callerSignal?.removeEventListener('abort', stop);
  }
}

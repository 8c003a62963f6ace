import type { AnyRecord, RequestFailure } from '../types';

/** An answer that refuses the request. */
export class HttpError extends Error implements RequestFailure {
  override readonly name = 'HttpError';

  constructor(
    message: string,
    readonly status: number,
    readonly code: string | undefined,
    readonly subCodes: string[],
    readonly data: AnyRecord,
  ) {
    super(message);
  }
}

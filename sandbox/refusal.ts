/** An error answer of the platform: {message, code, subCodes} and fields of its own. */
export class Refusal extends Error {
  constructor(
    readonly status: number,
    readonly code: string | undefined,
    message: string,
    readonly more: Record<string, unknown> = {},
  ) {
    super(message);
  }

  get body() {
    return { message: this.message, code: this.code, subCodes: [], ...this.more };
  }
}

export function refuse(
  status: number,
  code: string | undefined,
  message: string,
  more?: Record<string, unknown>,
): never {
  throw new Refusal(status, code, message, more);
}

import type { AnyRecord } from '@core/types';

type Tags = Record<string, string | boolean>;

/** What every later report carries. */
export interface ReportScope {
  user: { id?: string; username: string };
  extras: AnyRecord;
  tags: Tags;
}

/**
 * Sends crash reports once it is started; before that, and in builds without an address, it does nothing.
 * Never hand it health data, tokens or typed text.
 */
export interface CrashReporter {
  start(address: string): void;
  setScope(scope: ReportScope): void;
  setExtra(name: string, value: unknown): void;
  report(message: string, tags?: Tags): void;
  /** For an error that the app lived through. */
  reportError(error: unknown): void;
  /** The handler takes the place of the earlier one. */
  onScriptError(handler: (error: unknown, isFatal: boolean) => void): void;
  /** Whether the system had to end the app the last time that it ran. */
  hasCrashedNatively(): Promise<boolean>;
}

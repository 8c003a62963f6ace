import type { AnyRecord } from '@core/types';

/** Counts the uses of features. A failure concerns nobody but the caller's promise. */
export interface FeatureAnalytics {
  logEvent(name: string, parameters: AnyRecord): Promise<void>;
}

import type { FeatureAnalytics } from './types';

/** The features are counted in the phones' apps alone. */
export const featureAnalytics: FeatureAnalytics = {
  async logEvent() {},
};

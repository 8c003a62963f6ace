import type { AnyRecord } from '@core/types';
import type { FeatureAnalytics } from './types';

interface FirebaseAnalytics {
  getAnalytics(): object;
  logEvent(analytics: object, name: string, parameters: AnyRecord): Promise<void>;
}

/** Firebase's SDK stops the start of an app without its settings files: only builds that have these carry it. */
function loadFirebase(): FirebaseAnalytics | null {
  try {
    return require('@react-native-firebase/analytics') as FirebaseAnalytics;
  } catch {
    return null;
  }
}

const firebase = loadFirebase();

export const featureAnalytics: FeatureAnalytics = {
  async logEvent(name, parameters) {
    await firebase?.logEvent(firebase.getAnalytics(), name, parameters);
  },
};

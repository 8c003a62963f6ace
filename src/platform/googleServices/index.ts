import { getPlatformFeaturesAsync } from 'expo-device';
import { Platform } from 'react-native';
import type { HasGoogleServices } from './types';

/** Phones that come with Google's services name them among the system's features. */
export const hasGoogleServices: HasGoogleServices = async () =>
  Platform.OS !== 'android' ||
  (await getPlatformFeaturesAsync()).some((feature) => feature.startsWith('com.google.android.feature.'));

import type { LinkingOptions, ParamListBase } from '@react-navigation/native';
import { Platform } from 'react-native';

/**
 * Lets a browser's back button go back in the app instead of leaving it.
 * The address stays the same on every screen: it would carry health data into histories and logs.
 */
export const browserHistory: LinkingOptions<ParamListBase> | undefined =
  Platform.OS === 'web'
    ? { prefixes: [], getStateFromPath: () => undefined, getPathFromState: () => '/' }
    : undefined;

import Constants from 'expo-constants';

/** The settings that were fixed when the app was built, by name. Without any, the app talks to the sandbox. */
export const buildSettings: Record<string, string | undefined> = {
  ENV_TYPE: 'localhost',
  ENV_APP: 'pat',
  ...Constants.expoConfig?.extra,
};

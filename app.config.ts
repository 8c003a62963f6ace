import type { ExpoConfig } from 'expo/config';
import { version } from './package.json';

/**
 * Every setting that the app reads by name (see src/config) can be given at build time as an environment
 * variable of the same name after "KELVO_": KELVO_ENV_TYPE=prod, KELVO_SENTRY=https://…
 */
const settings = Object.fromEntries(
  Object.entries(process.env)
    .filter(([name]) => name.startsWith('KELVO_'))
    .map(([name, value]) => [name.slice('KELVO_'.length), value]),
);

const identifier = process.env.KELVO_APP_ID ?? 'fr.kelvo.patient';

const config: ExpoConfig = {
  name: 'Kelvo',
  slug: 'kelvo',
  scheme: 'kelvo',
  version,
  platforms: ['ios', 'android', 'web'],
  orientation: 'portrait',
  userInterfaceStyle: 'light',
  icon: './src/assets/images/icon.png',
  ios: {
    bundleIdentifier: identifier,
    supportsTablet: false,
    infoPlist: {
      CFBundleDevelopmentRegion: 'fr',
      LSApplicationQueriesSchemes: ['comgooglemaps', 'waze', 'tel', 'telprompt'],
      UIBackgroundModes: ['audio', 'voip', 'remote-notification'],
    },
  },
  android: {
    package: identifier,
    adaptiveIcon: { foregroundImage: './src/assets/images/adaptive-icon.png', backgroundColor: '#64C9C3' },
    permissions: [
      'ACCESS_FINE_LOCATION',
      'CAMERA',
      'RECORD_AUDIO',
      'READ_CALENDAR',
      'WRITE_CALENDAR',
      'POST_NOTIFICATIONS',
      'MODIFY_AUDIO_SETTINGS',
    ],
  },
  web: {
    bundler: 'metro',
    output: 'single',
    lang: 'fr',
    name: 'Kelvo',
    favicon: './src/assets/images/favicon.png',
  },
  plugins: [
    [
      'expo-splash-screen',
      { image: './src/assets/images/icon.png', imageWidth: 160, backgroundColor: '#FFFFFF' },
    ],
    [
      'expo-location',
      { locationWhenInUsePermission: 'Votre position sert à trouver les praticiens près de vous.' },
    ],
    [
      'expo-calendar',
      { calendarPermission: 'Vos rendez-vous peuvent être ajoutés à votre agenda quand vous le demandez.' },
    ],
    [
      'expo-image-picker',
      {
        photosPermission: 'Vos photos servent à envoyer des documents médicaux à vos praticiens.',
        cameraPermission: 'La caméra sert aux téléconsultations et à photographier vos documents.',
        microphonePermission: 'Le microphone sert aux téléconsultations.',
      },
    ],
    'expo-notifications',
    ['expo-secure-store', { configureAndroidBackup: true }],
    'expo-screen-orientation',
    'expo-font',
    ['@stripe/stripe-react-native', { merchantIdentifier: '', enableGooglePay: false }],
    ['@sentry/react-native/expo', {}],
  ],
  extra: { APP_ID: identifier, ...settings },
};

export default config;

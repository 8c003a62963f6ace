import { buildSettings } from '@/platform/buildSettings';

// Hosts, keys and numbers belong to a deployment: it names them in the build settings.
// The defaults lead nowhere (".example" never resolves) and open nothing.

const setting = (name: string, byDefault = '') => buildSettings[name] ?? byDefault;

export interface EnvironmentConfig {
  /** As the developer menu shows it. */
  NAME: string;
  /** What the developer menu stores when this environment is chosen. */
  ENV: string;
  /** The platform's API. */
  URL: string;
  /** The platform's web front: suggestions, city search, avatars, drugs, connectivity checks. */
  URL_NODE: string;
  WEBSOCKET_URI: string;
  WEBSOCKET_CLIENT_TYPE: string;
  ALGOLIA_PREFIX: string;
  URL_ADDRESS?: string;
  NEXMO_TIMEOUT?: number;
  STRIPE_API_KEY?: string;
  TOKBOX_API_KEY?: string;
  HCAPTCHA_SITE_KEY?: string;
  URL_TILES?: string;
  TILES_CREDIT?: string;
  URL_SPEED_TEST?: string;
}

const storeIds = {
  pat: {
    ios: setting('STORE_ID_PAT_IOS', '0000000000'),
    android: setting('STORE_ID_PAT_ANDROID', setting('APP_ID')),
  },
  pro: {
    ios: setting('STORE_ID_PRO_IOS', '0000000000'),
    android: setting('STORE_ID_PRO_ANDROID', 'example.kelvo.pro'),
  },
};

const storePages = ({ ios, android }: { ios: string; android: string }) => ({
  ios: `https://apps.apple.com/fr/app/id${ios}`,
  android: `https://play.google.com/store/apps/details?id=${android}`,
});

const reviewLinks = ({ ios, android }: { ios: string; android: string }) => ({
  ios: `itms-apps://apps.apple.com/app/id${ios}?action=write-review`,
  android: `market://details?id=${android}`,
});

const phoneCountries = {
  FR: '+33',
  EG: '+20',
  BE: '+32',
  CH: '+41',
  LU: '+352',
  GP: '+590',
  GF: '+594',
  MQ: '+596',
  YT: '+262',
  NC: '+687',
  PF: '+689',
  RE: '+262',
  PM: '+508',
  WF: '+681',
};

/** What holds in every environment that doesn't say otherwise. */
export const dynamicSharedConfig = {
  URL: 'http://localhost:8080',
  COUNTRY_ALLOWED_FOR_PHONE_INPUTS: Object.keys(phoneCountries),
  /** The dialling prefix of each country above, by position. */
  COUNTRY_ALLOWED_FOR_PHONE_INPUTS_INDICATORS: Object.values(phoneCountries),
  DEFAULT_TIMEZONE: 'Europe/Paris',
  SUPPORT_PHONE_NUMBER: setting('SUPPORT_PHONE_NUMBER', '01 99 00 00 00'),
  URL_CONDITIONS_OF_USE: setting('URL_CONDITIONS_OF_USE', 'https://www.kelvo.example/mentions-legales'),
  URL_CNIL_COVID: setting('URL_CNIL_COVID', 'https://www.kelvo.example/protection-des-donnees'),
  ALGOLIA_KEY: setting('ALGOLIA_KEY'),
  ALGOLIA_APP_ID: setting('ALGOLIA_APP_ID'),
  /** Where the build's crash reports go; none are sent when it is empty. */
  SENTRY: setting('SENTRY'),
  /** Milliseconds before the waiting room falls back to a phone call. */
  NEXMO_TIMEOUT: 30000,
  STRIPE_API_KEY: setting('STRIPE_API_KEY', 'pk_test_000000000000000000000000'),
  TOKBOX_API_KEY: setting('TOKBOX_API_KEY', '00000000'),
  /** The platform's own web site, and the page that shows a place where no maps application does. */
  URL_PUBLIC_SITE: setting('URL_PUBLIC_SITE', 'https://www.kelvo.example'),
  URL_WEB_MAP: setting('URL_WEB_MAP', 'https://www.google.com'),
  /** The pictures of a browser's map, and whom their licence wants named beside them (HTML). */
  URL_TILES: setting('URL_TILES', 'https://tiles.kelvo.example/{z}/{x}/{y}.png'),
  TILES_CREDIT: setting(
    'TILES_CREDIT',
    '© <a href="https://www.openstreetmap.org/copyright" target="_blank" rel="noreferrer">OpenStreetMap</a>',
  ),
  /** Answers on any day: a device that reaches it and not the platform is online. */
  URL_REFERENCE_SITE: setting('URL_REFERENCE_SITE', 'https://www.example.com'),
  /** A file of 1.5 MB: the device test measures how fast it comes. */
  URL_SPEED_TEST: setting('URL_SPEED_TEST', 'https://www.kelvo.example/speed-test'),
  STORE_URLS: { pat: storePages(storeIds.pat), pro: storePages(storeIds.pro) },
  STORE_LINKS: { pat: reviewLinks(storeIds.pat), pro: reviewLinks(storeIds.pro) },
};

/** An environment's hosts are the settings "URL_", "URL_NODE_" and "WEBSOCKET_URI_" followed by its name. */
function environment(name: string, own: Partial<EnvironmentConfig> = {}): EnvironmentConfig {
  const suffix = name.toUpperCase();
  return {
    NAME: suffix,
    ENV: name,
    URL: setting(`URL_${suffix}`, `https://api.${name}.kelvo.example`),
    URL_NODE: setting(`URL_NODE_${suffix}`, `https://www.${name}.kelvo.example`),
    WEBSOCKET_URI: setting(`WEBSOCKET_URI_${suffix}`, `https://live.${name}.kelvo.example`),
    WEBSOCKET_CLIENT_TYPE: 'PATIENT',
    ALGOLIA_PREFIX: name,
    ...own,
  };
}

declare global {
  /** Set by whoever serves the app's pages beside a sandbox on another port than the usual one. */
  var KELVO_PLATFORM_URL: string | undefined;
}

const sandboxUrl = globalThis.KELVO_PLATFORM_URL ?? setting('URL_LOCALHOST', 'http://localhost:8100');

export const dynamicConfig: Record<string, EnvironmentConfig> = {
  localhost: environment('localhost', {
    NAME: 'localhost',
    ENV: 'test',
    URL: sandboxUrl,
    URL_NODE: sandboxUrl,
    WEBSOCKET_URI: sandboxUrl,
    URL_ADDRESS: `${sandboxUrl}/address`,
    ALGOLIA_PREFIX: 'test',
    NEXMO_TIMEOUT: 10000,
    // The sandbox takes the answers of its own stand-in only.
    HCAPTCHA_SITE_KEY: '',
    URL_TILES: setting('URL_TILES', `${sandboxUrl}/tiles/{z}/{x}/{y}.svg`),
    TILES_CREDIT: setting('TILES_CREDIT', 'Plan de démonstration'),
    URL_SPEED_TEST: setting('URL_SPEED_TEST', `${sandboxUrl}/speed-test`),
  }),
  test: environment('test', { NAME: 'Test', NEXMO_TIMEOUT: 10000 }),
  f1: environment('f1'),
  f2: environment('f2'),
  f3: environment('f3'),
  f4: environment('f4'),
  f5: environment('f5'),
  f6: environment('f6'),
  f7: environment('f7'),
  f8: environment('f8'),
  f9: environment('f9'),
  staging: environment('staging', {
    NAME: 'Staging',
    URL_ADDRESS: setting('URL_ADDRESS_STAGING', 'https://address.staging.kelvo.example'),
  }),
  anonymous: environment('anonymous', {
    NAME: 'Anonymous 👻',
    // The indices of this environment were created with these letters in this order.
    ALGOLIA_PREFIX: 'anoynmous',
    WEBSOCKET_CLIENT_TYPE: 'PRO',
  }),
  integration: environment('integration', { NAME: 'Intégration' }),
  prod: environment('prod', {
    NAME: 'Prod',
    URL_ADDRESS: setting('URL_ADDRESS_PROD', 'https://address.prod.kelvo.example'),
    STRIPE_API_KEY: setting('STRIPE_API_KEY_PROD', 'pk_live_000000000000000000000000'),
    TOKBOX_API_KEY: setting('TOKBOX_API_KEY_PROD', '00000000'),
  }),
};

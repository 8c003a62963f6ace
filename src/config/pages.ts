import { buildSettings } from '@/platform/buildSettings';

/** What the platform does with personal data. */
export const PRIVACY_URL = buildSettings.PRIVACY_URL ?? 'https://www.kelvo.example/donnees-personnelles';

/** The help centre, in French. */
export const ZEN_DESK_URL = buildSettings.ZEN_DESK_URL ?? 'https://aide.kelvo.example/hc/fr';

import { getEnv } from '@/config/getEnv';
import { navigation } from './navigation';
import { CONGRATS_CHANGED_EMAIL, GALLERY } from './routes';

type Parameters = Record<string, string>;

/** What an address from outside the app opens, by its path. Only screens that exist have a row. */
const linkingPat: Record<string, (parameters: Parameters) => void> = {
  'change-email-confirmation': ({ validation, userId }) =>
    navigation.navigate(CONGRATS_CHANGED_EMAIL, { validation, userId }),
  ...(getEnv('IS_DEV') && { gallery: () => navigation.navigate(GALLERY) }),
};

/** Opens the screen that an address names; any other address is left alone. */
export function followLink(address: string): void {
  const [, path = '', query = ''] = /^[^:]+:\/\/[^/]*\/([^?#]*)\??([^#]*)/.exec(address) ?? [];
  if (Object.hasOwn(linkingPat, path)) linkingPat[path]?.(Object.fromEntries(new URLSearchParams(query)));
}

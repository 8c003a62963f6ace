import { getEnv } from '@/config/getEnv';
import { navigation } from './navigation';
import { CONGRATS_CHANGED_EMAIL, GALLERY, TO_TLC_FIND } from './routes';

type Parameters = Record<string, string>;

const openAppointment = ({ appointmentId }: Parameters) =>
  navigation.navigate('AppointmentDetailsModal', { itemId: appointmentId });

/**
 * What an address from outside the app opens, by its path; a part with a colon stands for any text, and names it.
 * Only screens that exist have a row.
 */
const linkingPat: Record<string, (parameters: Parameters) => void> = {
  'appointment/:appointmentId': openAppointment,
  'appointment/:appointmentId/:action': openAppointment,
  'tlc/:centerId/:practitionerId': (parameters) => navigation.navigate(TO_TLC_FIND, parameters),
  'change-email-confirmation': ({ validation, userId }) =>
    navigation.navigate(CONGRATS_CHANGED_EMAIL, { validation, userId }),
  ...(getEnv('IS_DEV') && { gallery: () => navigation.navigate(GALLERY) }),
};

/** The texts that a path has in the places of a pattern's names; undefined when it is another path. */
function match(pattern: string, path: string): [name: string, text: string][] | undefined {
  const names = pattern.split('/');
  const texts = path.split('/');
  const isSame =
    names.length === texts.length && names.every((name, i) => name[0] === ':' || name === texts[i]);
  return isSame
    ? names.flatMap((name, i) => (name[0] === ':' ? [[name.slice(1), texts[i] ?? '']] : []))
    : undefined;
}

/** Opens the screen that an address names; any other address is left alone. */
export function followLink(address: string): void {
  const [, path = '', query = ''] = /^[^:]+:\/\/[^/]*\/([^?#]*)\??([^#]*)/.exec(address) ?? [];
  for (const [pattern, open] of Object.entries(linkingPat)) {
    const texts = match(pattern, path);
    if (texts) return open(Object.fromEntries([...texts, ...new URLSearchParams(query)]));
  }
}

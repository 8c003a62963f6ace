import { getEnv } from '@/config/getEnv';
import { ReduxStore } from '@/services/handles';
import { hideModal } from '@/services/messages';
import { hideOverlay } from '@/store/slices/overlay';
import { navigation } from './navigation';
import { openForPatient } from './openForPatient';
import { CONGRATS_CHANGED_EMAIL, GALLERY, TO_TLC_FIND } from './routes';

type Parameters = Record<string, string>;

const openAppointment = ({ appointmentId }: Parameters) =>
  openForPatient(() => navigation.navigate('AppointmentDetailsModal', { itemId: appointmentId }));

/**
 * What an address from outside the app opens, by its path; a part with a colon stands for any text, and names it.
 * Only screens that exist have a row.
 */
const linkingPat: Record<string, (parameters: Parameters) => void> = {
  'appointment/:appointmentId': openAppointment,
  'appointment/:appointmentId/:action': openAppointment,
  'tlc/:centerId/:practitionerId': (parameters) =>
    openForPatient(() => navigation.navigate(TO_TLC_FIND, { ...parameters })),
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

/** What lies over a page is about that page: its question must not be answered over another one. */
export function leavePage(): void {
  const store = ReduxStore.current;
  const question = store?.getState().overlay.modal;
  if (question && question.dualButton) (question.onClose ?? hideModal)();
  for (const sheet of ['actionSheet', 'bottomSheet', 'bottomSheetV2'] as const)
    store?.dispatch(hideOverlay(sheet));
}

/** Opens the screen that an address names; any other address is left alone. */
export function followLink(address: string): void {
  const [, path = '', query = ''] = /^[^:]+:\/\/[^/]*\/([^?#]*)\??([^#]*)/.exec(address) ?? [];
  for (const [pattern, open] of Object.entries(linkingPat)) {
    const texts = match(pattern, path);
    if (!texts) continue;
    leavePage();
    // A code may hold a plus sign, which would be read as a space.
    const parameters = new URLSearchParams(query.replaceAll('+', '%2B'));
    return open(Object.fromEntries([...texts, ...parameters]));
  }
}

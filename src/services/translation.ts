import { getEnv } from '@/config/getEnv';
import { fr } from '@/i18n/fr';

/** A text, or one text per plural form ("zero", "one", "other"). */
type Phrase = string | Readonly<Record<string, string>>;
type Phrases = Readonly<Record<string, Phrase>>;

const supportNumber = getEnv('SUPPORT_PHONE_NUMBER');
const dataProtectionContact = getEnv('DATA_PROTECTION_EMAIL') || 'donnees-personnelles@kelvo.example';

/** The plurals, and the texts that hold a setting of the deployment. */
const extraPhrases = {
  error: `%{errorName} (code : %{errorCode}).\n\nSi le problème persiste, contactez-nous au ${supportNumber}.`,
  errorContactSupport: `Si le problème persiste, contactez-nous au ${supportNumber}.`,
  CONTACT_CUSTOMER_SERVICE_TLC: `Un souci pour démarrer la téléconsultation ?\nContacter le service client : ${supportNumber}`,
  SPE_COUNT: { zero: 'Spécialité', one: 'Spécialité', other: 'Spécialités' },
  PRAT_COUNT: { zero: 'Praticien', one: 'Praticien', other: 'Praticiens' },
  waitingRoomXPeople: { zero: "Salle d'attente vide", one: '%{count} patient', other: '%{count} patients' },
  TLC_PRAT_SHARE_DOC: {
    zero: 'Aucun document partagé pendant votre téléconsultation',
    one: 'Document partagé :',
    other: 'Documents partagés :',
  },
  TLC_PRAT_SHARE_DOC_PRO: {
    zero: "Vous n'avez pas partagé de documents.",
    one: 'Vous avez partagé un document :',
    other: 'Vous avez partagé les documents :',
  },
  AGE_YEAR: { one: '%{count} an', other: '%{count} ans' },
  AGE_DAY: { one: '%{count} jour', other: '%{count} jours' },
  DOCUMENT_BOTTOM_SHEET_NUMBER_OF_DOCU: {
    zero: 'Ajouter un document',
    one: '1 document partagé',
    other: '%{count} documents partagés',
  },
  pratician: { one: '%{count} praticien', other: '%{count} praticiens' },
  DAY: { one: '%{count} jour', other: '%{count} jours' },
  WEEK: { one: '%{count} semaine', other: '%{count} semaines' },
  REGISTRATION_CNIL_INFOS_1: `${fr.REGISTRATION_CNIL_INFOS_1} ${dataProtectionContact}`,
} satisfies Phrases;

/**
 * One flat entry per text: plural forms become "KEY_one", "KEY_other", and "{{name}}" becomes "%{name}".
 * A list, since the start waits for it, and filling and copying objects of this size takes several times as long.
 */
export function transformPhrases(phrases: Phrases): [key: string, text: string][] {
  const entries: [string, string][] = [];
  const add = (key: string, text: string) =>
    entries.push([key, text.replaceAll('{{', '%{').replaceAll('}}', '}')]);
  for (const key in phrases) {
    const phrase = phrases[key]!;
    if (typeof phrase === 'string') add(key, phrase);
    else for (const form in phrase) add(`${key}_${form}`, phrase[form]!);
  }
  return entries;
}

const texts = new Map([...transformPhrases(fr), ...transformPhrases(extraPhrases)]);

function candidateKeys(key: string, count: unknown): string[] {
  if (count === undefined || typeof count === 'string') return [key];
  // The rule is written out because the phones' script engine has no Intl.PluralRules. French counts 0 as singular.
  const form = Math.abs(Number(count)) < 2 ? 'one' : 'other';
  return [...(count === 0 ? [`${key}_zero`] : []), `${key}_${form}`, key];
}

type WithoutForm<Key> = Key extends `${infer Base}_${'one' | 'other'}` ? Base : never;
type WrittenKey = keyof typeof fr | keyof typeof extraPhrases;
export type TextKey = WrittenKey | WithoutForm<WrittenKey>;
/** A key that stands in the code has to exist. One that is put together, or comes from elsewhere, can be any text. */
type Checked<Key extends string> =
  Record<never, never> extends Record<Key, 1> ? Key : Key extends TextKey ? Key : TextKey;

/** Where the device keeps whether keys stand in the place of the texts: developer builds read it at their start. */
export const SHOW_KEYS = 'SHOW_KEYS';
let areKeysShown = false;
export const showKeys = (areShown: boolean): void => void (areKeysShown = areShown);

/** The French text of a key. What is no key comes back as it is, so a ready-made sentence may be passed too. */
export function t<Key extends string>(
  key: Checked<Key>,
  values: Readonly<Record<string, unknown>> = {},
): string {
  const found = candidateKeys(key, values.count).find((candidate) => texts.has(candidate));
  if (areKeysShown && found) return found;
  // Keys also come from the server's answers, which may hold none.
  const text = texts.get(found ?? '') ?? String(key ?? '');
  return text.replace(/%\{([^}]*)\}/g, (placeholder, name: string) => {
    const field = name.trim();
    return Object.hasOwn(values, field) ? String(values[field] ?? '') : placeholder;
  });
}

export const I18n = { t };

/** Base keywords of the device's search-index entries for favourite practitioners. */
export const seoKeywords = [
  'kelvo',
  'médecin',
  'téléconsultation',
  'rendez-vous',
  'docteur',
  'généraliste',
  'norvelle',
  'quarrix',
];

export const isFrontendPhrase = (phrase: unknown): boolean => String(phrase).split(':')[0] === 'common';

export const prepareFrontendPhraseForMobile = (phrase: unknown): string =>
  String(phrase).split(':').slice(1).join(':');

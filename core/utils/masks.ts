// The app doesn't use this file: its fields have rules of their own.
export interface MaskOptions {
  /** "0" takes a digit, "*" any character, and the letters of `blocks` the digits of a number in a range. */
  mask: string;
  blocks?: Record<string, { from: number; to: number }>;
}

const currentYear = new Date().getFullYear();
const dateBlocks = { D: { from: 1, to: 31 }, M: { from: 1, to: 12 }, Y: { from: 1900, to: currentYear } };

export const maskSecurityNumberOpts: MaskOptions = { mask: '0 00 00 0* 000 000 00' };
export const maskBirthDateOpts: MaskOptions = { mask: 'DD/MM/YYYY', blocks: dateBlocks };
export const maskPhoneNumberOpts: MaskOptions = { mask: '00 00 00 00 00' };

/** For a field that holds a date: how it is written and read, and that it corrects while the holder types. */
export const maskBirthDateHolderOpts = {
  ...maskBirthDateOpts,
  max: new Date(),
  format: (date: Date) =>
    [date.getDate(), date.getMonth() + 1, date.getFullYear()]
      .map((part) => String(part).padStart(2, '0'))
      .join('/'),
  parse: (text: string) => {
    const [day = 1, month = 1, year = 1900] = text.split('/').map(Number);
    return new Date(year, month - 1, day);
  },
  autofix: true,
  lazy: false,
  overwrite: true,
};

/** Whether the digits typed so far can still become a number of the range. */
const canBecome = (typed: string, length: number, { from, to }: { from: number; to: number }) =>
  Number(typed.padEnd(length, '9')) >= from && Number(typed.padEnd(length, '0')) <= to;

function applyMask({ mask, blocks = {} }: MaskOptions, value: string): string {
  const typed = [...value.replace(/\s/g, '')];
  let masked = '';
  let separator = '';
  let block = '';
  for (const [index, slot] of [...mask].entries()) {
    if (slot !== mask[index - 1]) block = '';
    const range = blocks[slot];
    if (!range && slot !== '0' && slot !== '*') {
      separator += slot;
      continue;
    }
    const length = mask.split(slot).length - 1;
    const accepts = (char: string) =>
      slot === '*' || (/\d/.test(char) && (!range || canBecome(block + char, length, range)));
    const at = typed.findIndex(accepts);
    if (at < 0) return masked;
    const [char = ''] = typed.splice(0, at + 1).slice(-1);
    block += char;
    masked += separator + char;
    separator = '';
  }
  return masked;
}

const digits = (value: string, count: number) => value.replace(/\D/g, '').slice(0, count);
const pattern = (options: MaskOptions) => (value: string) => applyMask(options, value);

export const maskSecurityNumber = pattern(maskSecurityNumberOpts);
const maskBirthDate = pattern(maskBirthDateOpts);

const masks: Record<string, (value: string) => string> = {
  cardnumber: (value) => (digits(value, 16).match(/.{1,4}/g) ?? []).join(' '),
  cvc: (value) => digits(value, 3),
  date: maskBirthDate,
  birthdate: maskBirthDate,
  dateexpiry: pattern({ mask: 'MM/00', blocks: dateBlocks }),
  securitysocial: maskSecurityNumber,
  phone: pattern(maskPhoneNumberOpts),
  postalcode: pattern({ mask: '000000' }),
  email: (value) => value.replace(/\s/g, ''),
};

/** What a field of this kind accepts of the value; `error` says that it is not all of it. */
export function mask(kind: string | undefined, value: unknown): { value: unknown; error: boolean } {
  const apply = masks[kind?.toLowerCase() ?? ''];
  if (!apply) return { value, error: false };
  const text = String(value ?? '');
  const masked = apply(text);
  return { value: masked, error: masked !== text };
}

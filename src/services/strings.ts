import type { AnyRecord } from '@core/types';
import { dayjs } from './dates/dayjs';

const isText = (value: unknown): value is string => typeof value === 'string';
const isFilledText = (value: unknown): value is string => isText(value) && value !== '';
const isRecord = (value: unknown): value is AnyRecord =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

const stripAccents = (text: string) => text.normalize('NFD').replace(/[\u0300-\u036f]/g, '');

// Joining

/** The non-empty texts among the values, joined; the last value may be `{ separator }` (a space by default). */
export function append(...values: unknown[]): string {
  const last = values.at(-1);
  const separator = isRecord(last) && isText(last.separator) ? last.separator : ' ';
  return values.filter(isFilledText).join(separator);
}

export const concat = (values: readonly unknown[], separator?: string): string =>
  values.filter(isFilledText).join(separator || ' ');

// Comparing and classifying

/** Whether version `a` is the same as `b` or later. Two parts mean ".0" at the end. */
export function stringCompareVersion(a: string, b: string): boolean {
  const parts = (version: string) => {
    const numbers = version.split('.').map(Number);
    return numbers.length === 2 ? [...numbers, 0] : numbers;
  };
  const [partsA, partsB] = [parts(a), parts(b)];
  for (const index of [0, 1]) {
    if (partsA[index] > partsB[index]) return true;
    if (partsA[index] < partsB[index]) return false;
  }
  return partsA[2] >= partsB[2];
}

export const hasNumber = (text: string): boolean => /\d/.test(text);

/** What a text typed in a search field looks like. */
export function getParsedString(
  text: string,
): 'fix' | 'mobile' | 'date' | 'lastName' | 'last and first name' | 'undefined' {
  const compact = text.replace(/\s/g, '');
  if (/^0[1-589]\d{8}$/.test(compact)) return 'fix';
  if (/^0[67]\d{8}$/.test(compact)) return 'mobile';
  if (dayjs(text, 'DD/MM/YYYY', true).isValid()) return 'date';
  const words = text.split(' ');
  if (words.slice(0, 2).some(hasNumber)) return 'undefined';
  return words.length === 1 ? 'lastName' : 'last and first name';
}

export function isWordInString(word = '', text = ''): boolean {
  const comparable = (value: string) => stripAccents(value).toLowerCase().replaceAll(' ', '');
  return comparable(text).includes(comparable(word));
}

// Normalising and capitalising

/** For searching: without accents, in lower case. What is no text comes back as it is. */
export const stringNormalizer = <Value>(value: Value): Value | string =>
  isText(value) ? stripAccents(value).toLowerCase() : value;

export const stringUpperCaseFirst = (text: string): string => text.charAt(0).toUpperCase() + text.slice(1);
export const capitalizeWordFirstLetter = stringUpperCaseFirst;

/** "JEAN-PIERRE dupont" → "Jean-pierre Dupont" */
export const capitalizeFirstLetter = (text: unknown): string | undefined =>
  isFilledText(text) ? text.toLowerCase().split(' ').map(stringUpperCaseFirst).join(' ') : undefined;

export const capitalizeAllLetters = (text: unknown): string | undefined =>
  isFilledText(text) ? text.toUpperCase() : undefined;

/** "jean-pierre" → "Jean-Pierre"; accented first letters stay as they are. */
export const capitalizeHyphenedName = (text: unknown): string | undefined =>
  isFilledText(text) ? text.replace(/(^|-)\w/g, (start) => start.toUpperCase()) : undefined;

export const linebreakBetweenWords = (value: unknown): string => String(value).replaceAll(' ', '\n');

export const truncate = (text: string, length: number): string =>
  text.length > length ? `${text.slice(0, length)}...` : text;

export const trim = (text: string): string => text.trim();
export const ltrim = (text: string): string => text.trimStart();
export const rtrim = (text: string): string => text.trimEnd();

// Numbers, cards and dates in text

export const stripNonNumeric = <Value>(value: Value): Value | string =>
  isText(value) ? value.replace(/\D/g, '') : value;

export const maskCvc = (text: string): string => text.replace(/\D/g, '').slice(0, 3);

/** The month of "MM/YY". */
export const extractMonth = (text: string): number => parseInt(text.split('/')[0].replace(/\s/g, ''), 10);

/** The year of "MM/YY" or "MM/YYYY": 26 is 2026. */
export function extractYear(text: string): number | null {
  const year = text.split('/')[1]?.trim();
  if (year === undefined) return null;
  return year.length === 2 ? 2000 + Number(year) : Number(year);
}

/** "DD/MM/YYYY" → "YYYY-MM-DD" */
export const isoDate = (text?: string | null): string =>
  (text ?? '').split('/').reduce((rest, part) => `${part}-${rest}`);

/** An ISO date-time as "DD/MM/YYYY HH:mm" in UTC. */
export const isoToDate = (text: string): string => dayjs.utc(text).format('DD/MM/YYYY HH:mm');

/** The local time of an ISO date-time: "9:05". */
export function getTime(text?: string | null): string | undefined {
  const date = dayjs(text || null);
  return date.isValid() ? date.format('H:mm') : undefined;
}

// Addresses and URLs

export interface WrittenAddress {
  fullAddress?: string | null;
  number?: string | number | null;
  street?: string | null;
  zipCode?: string | null;
  city?: string | null;
}

export function stringifyAddressFromDatabase(address?: WrittenAddress | null): string {
  if (!address) return '';
  const { fullAddress, number, street, zipCode, city } = address;
  return fullAddress ?? [number, street, zipCode, city].map((part) => part ?? '').join(' ');
}

export const stringifyCityAndZipCodeFromDatabase = (address?: WrittenAddress | null): string =>
  address ? `${address.city ?? ''} ${address.zipCode ? `(${address.zipCode})` : ''}` : '';

/** Drops what follows the last "?". A text without "?" gives the empty text. */
export const removeQueryParams = (text: string): string => text.split('?').slice(0, -1).join('');

export const removeTrailingSlash = (text: string): string => text.replace(/\/$/, '');

export const removeHttpsAndHttpFromUrl = (text: string): string =>
  text.replace('https://', '').replace('http://', '');

/** A URL's parts, with the first two segments of its path as `shortPathName` and `id`. */
export function getObjectFromUrl(text?: string | null) {
  if (!text) return false;
  const { protocol, host, hostname, port, pathname, searchParams, hash, href, origin } = new URL(text);
  const [, shortPathName, id] = pathname.split('/');
  const query = Object.fromEntries(searchParams);
  return { protocol, host, hostname, port, pathname, query, hash, href, origin, shortPathName, id };
}

// Encoding and hashing

export const encodeBase64 = (text: string): string => btoa(text);
export const decodeBase64 = (text: string): string => atob(text);

export function hashCode(text: string): number {
  let hash = 0;
  for (let index = 0; index < text.length; index += 1) {
    // Only the shift wraps at 32 bits; the sum stays whole.
    hash = (hash << 5) - hash + text.charCodeAt(index);
  }
  return Math.abs(hash);
}

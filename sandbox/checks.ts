import { refuse } from './refusal';

/** Throws a 400 that names the faulty place; returns nothing when the value is as declared. */
export type Check = (value: unknown, at: string) => void;
export type Fields = Record<string, Check>;

const wrong = (at: string, wanted: string, value: unknown): never => {
  const got = value === undefined ? 'nothing' : Array.isArray(value) ? 'a list' : JSON.stringify(value);
  return refuse(400, 'BAD_REQUEST', `${at} must be ${wanted}, got ${got.slice(0, 60)}`);
};

const check =
  (wanted: string, accepts: (value: unknown) => boolean): Check =>
  (value, at) => {
    if (!accepts(value)) wrong(at, wanted, value);
  };

export const anything: Check = () => undefined;
export const text = check('a text', (value) => typeof value === 'string');
export const filled = check('a non-empty text', (value) => typeof value === 'string' && value.trim() !== '');
export const flag = check('true or false', (value) => typeof value === 'boolean');
export const number = check('a number', (value) => typeof value === 'number' && Number.isFinite(value));
export const id = check(
  'an id',
  (value) => Number.isInteger(value) || (typeof value === 'string' && /^[\w-]+$/.test(value)),
);
export const day = check(
  'a day (YYYY-MM-DD)',
  (value) => /^\d{4}-\d\d-\d\d$/.test(String(value)) && isTime(value),
);
export const time = check('an ISO 8601 time', isTime);
/** As people type it: blanks may stand anywhere. */
export const phone = check(
  'a phone number',
  (value) => typeof value === 'string' && /^(\+|0)\d{8,15}$/.test(value.replace(/\s/g, '')),
);
/** Numbers and truth values of a query arrive as texts. */
export const digits = check('a whole number', (value) => /^\d+$/.test(String(value)));
export const decimal = check('a number', (value) => /^-?\d+(\.\d+)?$/.test(String(value)));
export const truth = check('true or false', (value) => value === 'true' || value === 'false');
export const file = check('a file', (value) => value instanceof Blob);

function isTime(value: unknown): boolean {
  return typeof value === 'string' && /^\d{4}-\d\d-\d\d/.test(value) && !Number.isNaN(Date.parse(value));
}

export const oneOf = (...values: unknown[]): Check =>
  check(`one of ${values.map((value) => JSON.stringify(value)).join(', ')}`, (value) =>
    values.includes(value),
  );

export const optional =
  (inner: Check): Check =>
  (value, at) => {
    if (value !== undefined) inner(value, at);
  };

export const nullable =
  (inner: Check): Check =>
  (value, at) => {
    if (value !== undefined && value !== null) inner(value, at);
  };

export const list =
  (inner: Check): Check =>
  (value, at) => {
    if (!Array.isArray(value)) return wrong(at, 'a list', value);
    value.forEach((element, index) => inner(element, `${at}[${index}]`));
  };

/** A query repeats a key for each element of a list, so a list of one looks like a single value. */
export const repeated =
  (inner: Check): Check =>
  (value, at) =>
    (Array.isArray(value) ? value : [value]).forEach((element) => inner(element, at));

/** A record with these fields and no others. */
export const record =
  (fields: Fields): Check =>
  (value, at) => {
    openRecord(fields)(value, at);
    const unknown = Object.keys(value as object).find((key) => !(key in fields));
    if (unknown !== undefined) refuse(400, 'BAD_REQUEST', `${at} has the unknown field "${unknown}"`);
  };

/** A record that is sent back whole: the named fields are checked, the others pass. */
export const openRecord =
  (fields: Fields): Check =>
  (value, at) => {
    if (typeof value !== 'object' || value === null || Array.isArray(value))
      return wrong(at, 'a record', value);
    for (const [key, inner] of Object.entries(fields))
      inner((value as Record<string, unknown>)[key], `${at}.${key}`);
  };

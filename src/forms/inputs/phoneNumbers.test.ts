import { expect, it } from 'vitest';
import { formatFrenchPhoneNumber } from './phoneNumbers';

it.each([
  ['0612345678', '612345678'],
  ['+33612345678', '612345678'],
  ['+32470123456', '+32470123456'],
])('compares %s as %s', (typed, compared) => {
  expect(formatFrenchPhoneNumber(typed)).toBe(compared);
});

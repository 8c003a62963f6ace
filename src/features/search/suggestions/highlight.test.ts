import { expect, it } from 'vitest';
import { highlightedWords, normaliseQuery } from './highlight';

it.each([
  ['<em>Car</em>diologue', ['*Cardiologue']],
  ['Marie  de <em>la</em> <em>Ro</em>che<em>fou</em>cauld', ['Marie', 'de', '*la', '*Rochefoucauld']],
  [null, []],
])('sets off whole words: %s', (value, words) => {
  expect(highlightedWords(value).map(({ text, isMatch }) => (isMatch ? `*${text}` : text))).toEqual(words);
});

it('searches without accents, and keeps the spaces', () => {
  expect(normaliseQuery(' Été Œdème ')).toBe(' ete œdeme ');
});

import { expect, it } from 'vitest';
import { isEmpty } from './isEmpty';

it('takes dates, texts and numbers for content', () => {
  expect([undefined, null, '', 0, {}, []].filter((value) => !isEmpty(value))).toEqual([]);
  expect([new Date(), 'a', 7, { a: undefined }, [0]].filter(isEmpty)).toEqual([]);
});

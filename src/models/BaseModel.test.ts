import { expect, it } from 'vitest';
import { _BaseModel } from './BaseModel';

it.each([
  [{ id: 'a', _id: 'b' }, 'a'],
  [{ id: 0, _id: 'b' }, 'b'],
  [{ id: '', _id: '' }, false],
  [undefined, false],
])('finds the id of %j', (record, id) => {
  expect(new _BaseModel(record).getId()).toBe(id);
});

it('keeps every field but none that would hide an operation', () => {
  const model = new _BaseModel({ id: 'a', unknown: { deep: 1 }, getId: 'field' });
  model._loadJson({ later: true });
  expect(model.getId()).toBe('a');
  expect(model.json()).toEqual({ id: 'a', unknown: { deep: 1 }, later: true });
  expect(JSON.parse(JSON.stringify(model))).toEqual(model.json());
});

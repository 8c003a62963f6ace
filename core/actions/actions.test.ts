import { describe, expect, it } from 'vitest';
import type { AnyRecord, CrudAction } from '../types';
import { actionsGenerationHelper, actionsGenerator } from './actionsGenerator';
import { actionsGeneratorV2 } from './actionsGeneratorV2';
import { createType } from './actionTypes';
import { hcdActions } from './presets';

it.each([
  ['DELETE', '_SUCCESS', 'DELETE_SUCCESS'],
  ['GET_ONE/users', '_LOADING', 'GET_ONE_LOADING/users'],
  ['GET_ONE/users/all', '_LOADING', 'GET_ONE_LOADING/users'],
])('names the form of %s with %s', (type, suffix, expected) => {
  expect(createType(type, suffix)).toBe(expected);
});

describe('an action set', () => {
  const set = actionsGeneratorV2({
    resource: 'docs',
    chunkUrlResource: 'documents',
    chunkResource: 'acknowledge',
    scope: 'pat-public',
    disableConcurrency: { isGetListDisableConcurrency: true },
  });
  const params = { aggregateWith: 'center' };
  const cases: [string, CrudAction, AnyRecord][] = [
    [
      'reads a list alone, in the scope of this call',
      set.getList({ page: 2 }, { scope: 'pat', isReplace: false }),
      {
        type: 'GET_LIST/docs',
        payload: { page: 2 },
        scope: 'pat',
        isReplace: false,
        chunkUrlResource: 'documents',
      },
    ],
    ['reads one record', set.getOne(4), { type: 'GET_ONE', payload: { id: 4, params: {} }, target: 'item' }],
    [
      'reads by several keys',
      set.getOneWithCompositeKey({ a: 1 }),
      { type: 'GET_ONE', payload: { params: { a: 1 } } },
    ],
    [
      'writes with the identity of the record',
      set.patchOne({ id: 4, a: 1 }, { params }),
      { type: 'PATCH', payload: { id: 4, data: { id: 4, a: 1 }, params } },
    ],
    ['downloads an export', set.download(), { type: 'DOWNLOAD', payload: {}, chunkResource: 'export' }],
    [
      'keeps its resource and payload whatever the options say',
      set.delete(4, { resource: 'users', payload: {}, params } as AnyRecord),
      { type: 'DELETE', resource: 'docs', payload: { id: 4, params } },
    ],
    [
      'removes a record without a request',
      set.removeItem(4, { params }),
      { type: 'DELETE_SUCCESS', payload: { id: 4 }, query: { params } },
    ],
  ];

  it.each(cases)('%s', (_, action, expected) => {
    expect(action).toMatchObject(expected);
    expect(action).not.toHaveProperty('params');
  });

  it('takes operations of its own', () => {
    const extended = actionsGeneratorV2({
      resource: 'docs',
      surchargeAction: (resource, path) => ({ reset: () => ({ type: 'MINE', resource, path }) }),
    });
    expect(extended.reset()).toEqual({ type: 'MINE', resource: 'docs', path: 'docs' });
  });
});

describe('a set with positional arguments', () => {
  const set = actionsGenerator({ resource: 'docs' });

  it('leaves out what its operations do not set, which decides where an answer goes', () => {
    expect(set.upload({ file: 1 })).not.toHaveProperty('isListDst');
    expect(set.create({}, false)).toMatchObject({ isListDst: false, payload: { data: {}, params: {} } });
    expect(set.getOne(4).payload?.params).toBeUndefined();
    expect(set.delete('', [], { centerId: 7 })).toMatchObject({
      payload: { id: '', params: { centerId: 7 } },
    });
    expect(set.getList({}, false)).toMatchObject({ isReplace: false });
  });

  it('reads one at a time where the lists of names say so', () => {
    const [users] = actionsGenerationHelper([{ resource: 'users' }], [], ['users']);
    expect(users?.getList().type).toBe('GET_LIST/users');
    expect(users?.getOne(1).type).toBe('GET_ONE');
  });
});

describe('the search for practitioners', () => {
  const speciality = { objectType: 'speciality', shortName: 'dentiste' };
  const paris = { type: 'municipality', zipCode: '75000', shortName: 'PARIS', longitude: 2, latitude: 48 };
  it.each([
    [
      'around an exact place',
      { page: 2 },
      { ...paris, type: 'street' },
      { limit: 10, page: 2, longitude: 2, latitude: 48 },
    ],
    [
      'in a town, by its official postcode',
      { limit: 5, address: paris },
      paris,
      { limit: 5, locality: '75001-PARIS' },
    ],
    ['everywhere', {}, undefined, { limit: 10 }],
  ])('%s', (_, query, address, expected) => {
    const action = hcdActions.getActions().search(query, speciality, address, { isReplace: false });
    expect(action).toMatchObject({ scope: 'pat-public', resource: 'hcd', isReplace: false });
    expect(action.payload).toEqual({ ...expected, 'speciality.shortName': 'dentiste' });
  });
});

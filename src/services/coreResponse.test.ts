import { expect, it, vi } from 'vitest';
import { logFormError } from '@/store/slices/core';
import { coreParseError } from './coreParsing';
import { handleCoreCreateOrUpdateResponse } from './coreResponse';
import { t } from './translation';

it.each([
  ['a known code, then the message', { code: 'unknownError', message: 'M' }, {}, `${t('unknownError')}\n(M)`],
  [
    'the code alone when asked',
    { code: 'unknownError', message: 'M' },
    { hideMessage: true },
    t('unknownError'),
  ],
  ['no empty brackets', { code: 'unknownError' }, {}, t('unknownError')],
  ['the message alone', { message: 'M', status: 400 }, {}, 'M'],
  ['nothing', { status: 500 }, {}, false],
  ['no failure', null, {}, false],
])('words a failure: %s', (_case, failure, options, text) => {
  expect(coreParseError(failure, undefined, options)).toBe(text);
});

it('hands on the created record', () => {
  const onSuccess = vi.fn();
  const profiles = { items: [], item: { id: 1 }, error: null };
  handleCoreCreateOrUpdateResponse(vi.fn(), { profiles }, 'profiles', onSuccess);
  expect(onSuccess).toHaveBeenCalledWith({ id: 1 });
});

it('tells a failure that says nothing as a failure', () => {
  const dispatch = vi.fn();
  const state = { profiles: { items: [{ id: 1 }], error: { status: 502, subCodes: [] } } };
  const formKey = 'profile';
  const result = handleCoreCreateOrUpdateResponse(dispatch, state, 'profiles', undefined, undefined, {
    formKey,
  });
  const error = t('server_error');
  expect(result).toMatchObject({ ok: false, error });
  expect(dispatch).toHaveBeenCalledWith(logFormError({ key: formKey, error }));
});

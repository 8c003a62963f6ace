import * as crypto from 'node:crypto';
import { renderHook, waitFor } from '@testing-library/react';
import type { Store } from 'redux';
import { beforeEach, expect, it } from 'vitest';
import { createNodeCipher } from '@core/crypto/nodeCipher';
import { EncryptionService } from '@core/crypto/encryptionService';
import { MobileCryptoService } from '@core/crypto/mobileCryptoService';
import { secureStorage } from '@/platform/storage';
import { ReduxStore } from '@/services/handles';
import type { RootState } from '@/store/types';
import { useImageHeader } from './useImageHeader';

const signIn = (encryption: boolean) => {
  const state = { users: { item: { token: 'abc' } }, announcements: { encryption } };
  ReduxStore.current = { getState: () => state } as unknown as Store<RootState>;
};

const headersOnceBuilt = async () => {
  const { result } = renderHook(useImageHeader);
  expect(result.current.headers).toEqual({});
  await waitFor(() => expect(result.current.headers).toHaveProperty('Authorization'));
  return result.current.headers;
};

beforeEach(() => secureStorage.setItem('keyId', '7'));

it('sends the token in the clear only while encryption is off', async () => {
  const service = new EncryptionService(secureStorage, new MobileCryptoService(createNodeCipher(crypto)));
  const key = await service.getOrMakeAESKey();

  signIn(false);
  expect(await headersOnceBuilt()).toEqual({ Authorization: 'Bearer abc', 'Key-Id': '7' });

  signIn(true);
  const { Authorization = '', Iv = '', ...others } = await headersOnceBuilt();
  expect(others).toEqual({ 'Key-Id': '7' });
  expect(await EncryptionService.decodeCipher(key, Iv, Authorization)).toBe('Bearer abc');
});

/*
 * Follows one document through a load whose answer the test holds back, so that the time before
 * the refusal can be told from the time after it.
 */
import { renderHook, waitFor } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import { Document } from '@/models/Document';
import { setCurrentUser } from '@/models/session';
import { account, startStore } from '@/testing/testStore';
import { WithStore } from '@/testing/WithStore';
import { loadFile } from '@/services/fileCache';
import { useDocumentCopy } from './useDocumentCopy';

// The rest of the module stays real, as `useDocumentCopy` also takes `isOwnAddress` from it.
vi.mock('@/services/fileCache', async (original) => ({ ...(await original<object>()), loadFile: vi.fn() }));

it('fails when the login is refused, and not before the platform was asked', async () => {
  startStore().dispatch({ type: 'ANNOUNCEMENT', payload: { channel: 'encryption', status: false } });
  setCurrentUser(account);
  // The promise below puts its `resolve` here as soon as it is made.
  let refuse: (isStored: false) => void = () => {};
  vi.mocked(loadFile).mockReturnValue(new Promise((resolve) => (refuse = resolve)));
  const document = new Document({ id: '1', type: 'application/pdf' });
  const { result } = renderHook(() => useDocumentCopy(document), { wrapper: WithStore });
  // Without this wait the next check could pass before any load had begun.
  await waitFor(() => expect(loadFile).toHaveBeenCalled());
  expect(result.current.failed).toBe(false);
  refuse(false);
  await waitFor(() => expect(result.current.failed).toBe(true));
});

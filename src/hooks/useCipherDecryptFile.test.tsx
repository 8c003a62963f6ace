import { renderHook, waitFor } from '@testing-library/react';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import { createStore } from 'redux';
import { beforeEach, expect, it, vi } from 'vitest';
import { loadFile } from '@/services/fileCache';
import { ReduxStore } from '@/services/handles';
import { useCipherDecryptFile, type ImageSource } from './useCipherDecryptFile';

vi.mock('@/services/cachePath', () => ({
  getDecryptedFilePath: (address: string, type: string) => ({ file: `${address}.${type}` }),
}));
vi.mock('@/services/fileCache', () => ({ loadFile: vi.fn() }));
vi.mock('@/platform/files', () => ({ files: { addressOf: (path: string) => `local:${path}` } }));

const load = vi.mocked(loadFile);
const fileKey = { aesKey: 'aa', iv: 'bb' };
const protectedFile = { uri: 'https://api.example/pat/1', headers: { 'Key-Id': '7', Iv: 'c' } };

const show = (source: ImageSource, defaultImage: ImageSource | false = false, encryption = true) => {
  const store = createStore(() => ({ announcements: { encryption }, users: { item: fileKey } }));
  ReduxStore.current = store as unknown as typeof ReduxStore.current;
  const wrapper = ({ children }: { children: ReactNode }) => <Provider store={store}>{children}</Provider>;
  const options = { wrapper, initialProps: source };
  return renderHook(
    (given: ImageSource) => useCipherDecryptFile(given, defaultImage, { type: 'pdf' }),
    options,
  );
};

beforeEach(() => load.mockReset());

it.each([
  { source: { uri: '' }, defaultImage: false as const, shown: { uri: '' } },
  { source: { uri: 'file:///a.png' }, defaultImage: 12, shown: 12 },
  { source: 5, defaultImage: false as const, shown: 5 },
])('shows $source (default: $defaultImage) without loading it', ({ source, defaultImage, shown }) => {
  const { result } = show(source, defaultImage);
  expect(result.current).toMatchObject({ source: shown, isLoading: false });
  expect(load).not.toHaveBeenCalled();
});

it.each([
  { uri: protectedFile.uri, encryption: true, headers: protectedFile.headers, key: fileKey },
  { uri: protectedFile.uri, encryption: false, headers: { Iv: 'c' }, key: undefined },
  {
    uri: 'https://api.example/pat-public/1',
    encryption: true,
    headers: protectedFile.headers,
    key: undefined,
  },
])('asks for $uri, encryption announced: $encryption', async ({ uri, encryption, headers, key }) => {
  load.mockResolvedValue(true);
  const { result } = show({ ...protectedFile, uri }, false, encryption);
  await waitFor(() => expect(result.current.isLoading).toBe(false));
  expect(result.current.source).toMatchObject({ uri: `local:${uri}.pdf` });
  expect(load).toHaveBeenCalledWith(expect.objectContaining({ headers, fileKey: key }));
});

it('shows nothing of a refused file, and says when one cannot be had', async () => {
  load.mockResolvedValueOnce(false);
  const { result, rerender } = show(protectedFile);
  await waitFor(() => expect(result.current.isLoading).toBe(false));
  expect(result.current).toMatchObject({ source: undefined, failed: false });
  load.mockRejectedValueOnce(new Error('offline'));
  rerender({ uri: 'https://api.example/pat/2' });
  await waitFor(() => expect(result.current.failed).toBe(true));
});

it('never shows the picture of an earlier source', async () => {
  let finishFirst: (isStored: boolean) => void = () => {};
  load.mockReturnValueOnce(new Promise((resolve) => (finishFirst = resolve)));
  load.mockResolvedValueOnce(true);
  const { result, rerender } = show(protectedFile);
  rerender({ uri: 'https://api.example/pat/2' });
  await waitFor(() => expect(result.current.isLoading).toBe(false));
  finishFirst(true);
  await Promise.resolve();
  expect(result.current.source).toMatchObject({ uri: 'local:https://api.example/pat/2.pdf' });

  load.mockResolvedValueOnce(false);
  rerender({ uri: 'https://api.example/pat/3' });
  expect(result.current).toMatchObject({ source: undefined, isLoading: true });
  await waitFor(() => expect(result.current.isLoading).toBe(false));
  expect(result.current.source).toBeUndefined();
});

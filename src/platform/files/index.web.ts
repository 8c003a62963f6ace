import type { DeviceFiles } from './types';

interface MemoryFile {
  url: string;
  size: number;
  writtenAt: number;
}

/** Medical documents must not stay behind on a shared computer: the browser holds them for as long as the page lives. */
const held = new Map<string, MemoryFile>();

// The type is ours to say, not the server's: a page of this address would run with the app's rights.
const typeOf = (path: string) => (path.endsWith('.pdf') ? 'application/pdf' : 'application/octet-stream');

const remove = (path: string) => {
  const file = held.get(path);
  if (file) URL.revokeObjectURL(file.url);
  held.delete(path);
};

export const files: DeviceFiles = {
  directory: '',
  // The browser hands out the chosen files themselves.
  pickedFolders: [],
  exists: async (path) => held.has(path),
  write: async (path, bytes) => {
    remove(path);
    const url = URL.createObjectURL(new Blob([bytes], { type: typeOf(path) }));
    held.set(path, { url, size: bytes.length, writtenAt: Date.now() });
  },
  remove: async (path) => remove(path),
  list: async (directory) =>
    [...held]
      .filter(([path]) => path.startsWith(`${directory}/`))
      .map(([path, { size, writtenAt }]) => ({ path, size, writtenAt })),
  addressOf: (path) => held.get(path)?.url ?? '',
};

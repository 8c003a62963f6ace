import { expect, it, vi } from 'vitest';
import { upload } from './index.js';

/** The phone's files, and what becomes of them. */
const deeds = vi.hoisted((): string[] => []);
vi.mock('expo-file-system', () => {
  class Entry {
    uri: string;
    exists = true;
    constructor(...parts: (string | Entry)[]) {
      this.uri = parts.map((part) => (typeof part === 'string' ? part : part.uri)).join('/');
    }
    create() {}
    delete = () => void deeds.push(`delete ${this.uri}`);
    copy = async (to: Entry) => void deeds.push(`copy ${this.uri} to ${to.uri}`);
    async upload() {
      deeds.push(`send ${this.uri}`);
      throw new Error('no network');
    }
  }
  return { File: Entry, Directory: Entry, Paths: { cache: 'cache' }, UploadType: {} };
});

it("sends a phone's file by the name that the patient knows, and leaves no copy of it behind", async () => {
  vi.spyOn(Date, 'now').mockReturnValue(1);
  const file = {
    uri: 'file:///picked/3f0c9a.pdf',
    name: 'Ordonnance Dr Martin.pdf',
    mimeType: 'application/pdf',
  };
  const request = { url: '', headers: {}, file, field: 'file', parameters: {} };
  await expect(upload(request)).rejects.toThrow('no network');
  expect(deeds).toEqual([
    'copy file:///picked/3f0c9a.pdf to cache/uploads/1/Ordonnance Dr Martin.pdf',
    'send cache/uploads/1/Ordonnance Dr Martin.pdf',
    'delete cache/uploads/1',
  ]);
});

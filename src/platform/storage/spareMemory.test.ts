import { expect, it } from 'vitest';
import { withSpareMemory } from './spareMemory';

it('keeps what a full device refuses, and stores it in its order once there is room', async () => {
  const stored = new Map<string, string>();
  let room = 0;
  const storage = withSpareMemory({
    getItem: async (key) => stored.get(key) ?? null,
    setItem: async (key, value) => {
      if (stored.size >= room) throw new Error('Full');
      stored.set(key, value);
    },
    removeItem: async (key) => void stored.delete(key),
  });
  expect(await storage.setItem('key', 'K')).toBe(false);
  await storage.setItem('token', 'T');
  expect([await storage.getItem('key'), await storage.getItem('token')]).toEqual(['K', 'T']);

  await storage.removeItem('token');
  expect(await storage.getItem('token')).toBeNull();
  room = 1;
  await storage.setItem('keyId', '1');
  expect([...stored.keys()]).toEqual(['key']);
  expect(await storage.getItem('keyId')).toBe('1');
});

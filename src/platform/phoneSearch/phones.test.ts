import { expect, it, vi } from 'vitest';
import { phoneSearch } from './index.js';

const phone = vi.hoisted(() => ({
  pressed: 'before the start' as string | null,
  tell: () => {},
  found: [] as unknown[],
  answers: [] as ((isDone: boolean) => void)[],
}));
vi.mock('expo', () => ({
  requireOptionalNativeModule: () => ({
    async takePressed() {
      const id = phone.pressed;
      phone.pressed = null;
      return id;
    },
    addListener(_event: string, tell: () => void) {
      phone.tell = tell;
      return { remove() {} };
    },
    replaceAll: (entries: unknown[]) =>
      new Promise<void>((resolve, reject) => {
        phone.answers.push((isDone) => {
          phone.found = entries;
          if (isDone) resolve();
          else reject(new Error('Locked'));
        });
      }),
  }),
}));

it('hands over what started the app, and each later entry once', async () => {
  const pressed: string[] = [];
  phoneSearch.onPress((id) => pressed.push(id));
  phone.pressed = 'later';
  phone.tell();
  phone.tell();
  await vi.waitFor(() => expect(pressed).toEqual(['before the start', 'later']));
});

it('empties the search last, when the logout comes last', async () => {
  const filling = phoneSearch.replaceAll([{ id: '1', title: 'Jeanne Martin', details: '', keywords: [] }]);
  const emptying = phoneSearch.replaceAll([]);
  await vi.waitFor(() => expect(phone.answers).toHaveLength(1));
  phone.answers[0]!(false);
  await expect(filling).rejects.toThrow('Locked');
  await vi.waitFor(() => expect(phone.answers).toHaveLength(2));
  phone.answers[1]!(true);
  await emptying;
  expect(phone.found).toEqual([]);
});

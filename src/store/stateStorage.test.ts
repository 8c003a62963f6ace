import { expect, it, vi } from 'vitest';
import { createStateStorage } from './stateStorage';

const KEY = 'state';
const stateOf = (token: string | null, note: string, registerStep = 0) =>
  JSON.stringify({ users: JSON.stringify({ item: token && { token, registerStep } }), note });

/** Two tabs of one browser, which share its storage. */
function openTabs() {
  let shared: string | null = null;
  return ['one', 'other'].map(() => {
    let seen = shared;
    const device = {
      getItem: async () => (seen = shared),
      async setItem(_: string, text: string) {
        // Sealing takes a moment, in which the other tab may write.
        await Promise.resolve();
        if (seen !== shared) return false;
        seen = shared = text;
        return undefined;
      },
      removeItem: async () => void (seen = shared = null),
      isChangedByOthers: () => seen !== shared,
    };
    const onOtherLogin = vi.fn();
    const storage = createStateStorage(device, onOtherLogin);
    const save = async (text: string) => {
      await storage.setItem(KEY, text);
      return shared;
    };
    /** Writes without having heard of the other tab, as browsers allow for a moment. */
    const overwrite = (text: string) => void (seen = shared = text);
    return { storage, save, overwrite, onOtherLogin };
  }) as [Tab, Tab];
}
interface Tab {
  storage: ReturnType<typeof createStateStorage>;
  save: (text: string) => Promise<string | null>;
  overwrite: (text: string) => void;
  onOtherLogin: ReturnType<typeof vi.fn>;
}

it.each([
  { what: 'has signed out', before: 'T', after: null, isOther: true },
  { what: 'has signed in', before: null, after: 'T', isOther: true },
  { what: 'has finished a registration', before: 'T', after: 'T', step: 2, isOther: true },
  { what: 'has saved another choice', before: 'T', after: 'T', isOther: false },
])('leaves the login to the tab that changed it last: one $what', async (given) => {
  const { before, after, step, isOther } = given;
  const [one, other] = openTabs();
  await one.save(stateOf(before, 'before', step));
  await one.storage.getItem(KEY);
  await one.save(stateOf(before, 'start', step));
  await other.storage.getItem(KEY);

  const changed = stateOf(after, 'changed');
  await one.save(changed);
  const late = stateOf(before, 'late', step);
  expect(await other.save(late)).toBe(isOther ? changed : late);
  expect(other.onOtherLogin).toHaveBeenCalledTimes(isOther ? 1 : 0);
  await one.storage.flush();
  expect(one.onOtherLogin).not.toHaveBeenCalled();
});

it.each([[[0, 1]], [[1, 0]]])(
  'keeps a logout that another tab writes over in the same moment (%o)',
  async (order) => {
    const tabs = openTabs();
    await tabs[0].storage.getItem(KEY);
    await tabs[0].save(stateOf('T', 'start'));
    await tabs[1].storage.getItem(KEY);
    const texts = [stateOf(null, 'signed out'), stateOf('T', 'a choice')];
    await Promise.all(order.map((tab) => tabs[tab]?.storage.setItem(KEY, texts[tab] ?? '')));
    for (const { storage } of tabs) await storage.flush();
    expect(await tabs[0].storage.getItem(KEY)).toBe(texts[0]);
    expect(tabs[0].onOtherLogin).not.toHaveBeenCalled();
    expect(tabs[1].onOtherLogin).toHaveBeenCalledOnce();
  },
);

it('keeps a logout through the same state once more, and through a tab that had not heard of it', async () => {
  const [one, other] = openTabs();
  await one.storage.getItem(KEY);
  await one.save(stateOf('T', 'start'));
  await other.storage.getItem(KEY);
  await other.save(stateOf('T', 'a choice'));

  const signedOut = stateOf(null, 'signed out');
  const saving = one.storage.flush();
  void one.storage.setItem(KEY, signedOut);
  await one.storage.flush();
  await one.save(signedOut);
  await saving;
  other.overwrite(stateOf('T', 'late'));
  await one.storage.flush();
  expect(await one.storage.getItem(KEY)).toBe(signedOut);
  expect(one.onOtherLogin).not.toHaveBeenCalled();
  await other.storage.flush();
  expect(other.onOtherLogin).toHaveBeenCalledOnce();
});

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
    const takeOver = vi.fn();
    const storage = createStateStorage(device, takeOver);
    const save = async (text: string) => {
      await storage.setItem(KEY, text);
      return createStateStorage({ ...device, getItem: async () => shared }).getItem(KEY);
    };
    /** Writes without having heard of the other tab, as browsers allow for a moment. */
    const overwrite = (text: string) => void (seen = shared = text);
    return { storage, save, overwrite, takeOver };
  }) as [Tab, Tab];
}
interface Tab {
  storage: ReturnType<typeof createStateStorage>;
  save: (text: string) => Promise<string | null>;
  overwrite: (text: string) => void;
  takeOver: ReturnType<typeof vi.fn>;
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
  expect(other.takeOver).toHaveBeenCalledTimes(isOther ? 1 : 0);
  await one.storage.flush();
  expect(one.takeOver).not.toHaveBeenCalled();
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
    expect(tabs[0].takeOver).not.toHaveBeenCalled();
    expect(tabs[1].takeOver).toHaveBeenCalledOnce();
  },
);

it.each([
  ['logout', 'T', null],
  ['login', null, 'T'],
])(
  'keeps a %s through the same state once more, and through a tab that had not heard of it',
  async (_, before, after) => {
    const [one, other] = openTabs();
    await one.storage.getItem(KEY);
    await one.save(stateOf(before, 'start'));
    await other.storage.getItem(KEY);
    await other.save(stateOf(before, 'a choice'));

    const changed = stateOf(after, 'changed');
    const saving = one.storage.flush();
    void one.storage.setItem(KEY, changed);
    await one.storage.flush();
    await one.save(changed);
    await saving;
    other.overwrite(stateOf(before, 'late'));
    await one.storage.flush();
    expect(await one.storage.getItem(KEY)).toBe(changed);
    expect(one.takeOver).not.toHaveBeenCalled();
    await other.storage.flush();
    expect(other.takeOver).toHaveBeenCalledOnce();
  },
);

it('saves no state over a login that it has taken over before that state has it', async () => {
  const [one, other] = openTabs();
  await one.storage.getItem(KEY);
  await other.storage.getItem(KEY);
  other.takeOver.mockReturnValue(true);
  const signedIn = stateOf('T', 'signed in');
  await one.save(signedIn);
  expect(await other.save(stateOf(null, 'late'))).toBe(signedIn);
  expect(other.takeOver).toHaveBeenCalledWith({ token: 'T', registerStep: 0 });

  const next = stateOf('T', 'a choice');
  expect(await other.save(next)).toBe(next);
  await one.storage.flush();
  expect(one.takeOver).not.toHaveBeenCalled();
});

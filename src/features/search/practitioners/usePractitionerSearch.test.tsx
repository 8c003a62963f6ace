import { act, renderHook, waitFor } from '@testing-library/react';
import { beforeEach, expect, it, vi } from 'vitest';
import type { CrudAction } from '@core/types';
import { settle } from '@core/workers/testRig';
import { refusal, startStore } from '@/testing/testStore';
import { WithStore } from '@/testing/WithStore';
import { ReduxStore } from '@/services/handles';
import { patActions } from '@/store/resourceActions';
import { noChoices } from './filterRows';
import { usePractitionerSearch } from './usePractitionerSearch';

vi.mock('@react-navigation/native', async (importOriginal) => ({
  ...(await importOriginal<object>()),
  useIsFocused: () => isFocused,
}));
let isFocused = true;

const item = { name: 'Cardiologue', shortName: 'cardiologue', objectType: 'speciality' };
const city = { city: 'Lyon', citycode: '69123', latitude: 45.7, longitude: 4.8 };
const lyon = { code: '69123', shortName: 'LYON', departmentCode: '69', postCodes: ['69001'] };
const TOTAL = 20;

/** Paths whose next request fails. */
const broken = new Set<string>();
let asked: string[] = [];

function answer(_request: string, { chunkUrlResource = '', payload }: CrudAction) {
  if (broken.delete(chunkUrlResource)) throw refusal(500);
  if (chunkUrlResource === 'localities') return { items: [{ code: '1' }, lyon] };
  const { page = 0, locality, consultationModeFilter: mode = '' } = payload ?? {};
  if (chunkUrlResource === 'hcd') asked.push(`${locality} ${mode}${page}`);
  const length = page * 10 < TOTAL ? 10 : 0;
  return {
    // The last one of a page may come again at the head of the next.
    items: Array.from({ length }, (_, row) => ({ id: `${chunkUrlResource}${page * 9 + row}` })),
    total: TOTAL,
  };
}

beforeEach(() => {
  isFocused = true;
  asked = [];
  broken.clear();
  startStore(answer);
});

function open() {
  const hook = renderHook(() => usePractitionerSearch({ item, city }), { wrapper: WithStore });
  const settled = () => waitFor(() => expect(hook.result.current.isLoading).toBe(false));
  return {
    ...hook,
    settled,
    ids: () => hook.result.current.items.map(({ id }) => id),
    async press(name: 'fetchMore' | 'retry') {
      act(() => hook.result.current[name]?.());
      await settled();
    },
    front(isInFront: boolean) {
      isFocused = isInFront;
      hook.rerender();
    },
  };
}

it('adds page after page up to the last, and asks again for one that failed', async () => {
  const { result, settled, press, ids } = open();
  await settled();
  broken.add('hcd');
  await press('fetchMore');
  expect(result.current.failure).toMatchObject({ status: 500 });
  expect(ids()).toHaveLength(10);
  await press('fetchMore');
  await press('fetchMore');
  expect(asked).toEqual(['69001-LYON 0', '69001-LYON 1', '69001-LYON 2']);
  expect(ids()).toHaveLength(19);
  expect(result.current.fetchMore).toBeUndefined();
});

it('keeps the filters for further pages, and forgets them with a reset', async () => {
  const { result, settled, press } = open();
  await settled();
  act(() => result.current.searchAnew({ ...noChoices, tlc: { key: 'TLC', label: '' } }));
  await settled();
  await press('fetchMore');
  // The main search, which may be open in another tab, has its own.
  expect(ReduxStore.current?.getState().global.tlc).toBe('ALL');
  act(() => result.current.searchAnew(noChoices));
  await settled();
  await press('fetchMore');
  expect(asked.map((request) => request.split(' ')[1])).toEqual(['0', 'TLC0', 'TLC1', '0', '1']);
});

it('shows nobody of another search when its own fails, and can be asked again', async () => {
  ReduxStore.current?.dispatch(patActions.hcdAvailabilitiesActions.getList());
  await waitFor(() => expect(ReduxStore.current?.getState().hcd.items).toHaveLength(10));
  broken.add('localities');
  const { result, settled, press, ids } = open();
  await settled();
  expect(ids()).toEqual([]);
  expect(result.current.failure).toMatchObject({ status: 500 });
  await press('retry');
  expect(ids()[0]).toBe('hcd0');
});

it('keeps its results while a page lies above it, and renews them after the main search has used their place', async () => {
  const { settled, press, front, ids } = open();
  await settled();
  await press('fetchMore');
  front(false);
  front(true);
  expect(ids()).toHaveLength(19);

  front(false);
  act(() => void ReduxStore.current?.dispatch(patActions.hcdAvailabilitiesActions.getList()));
  await waitFor(() => expect(ids()[0]).toBe('hcd/availabilities0'));
  front(true);
  await settled();
  expect(ids()[0]).toBe('hcd0');
  expect(asked).toHaveLength(3);
});

it('sends nothing into the results of a screen that has come to the front meanwhile', async () => {
  const { settled, front } = open();
  front(false);
  await act(settle);
  expect(asked).toEqual([]);
  front(true);
  await settled();
  expect(asked).toHaveLength(1);
});

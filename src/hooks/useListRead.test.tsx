import { act, renderHook, waitFor } from '@testing-library/react';
import { expect, it } from 'vitest';
import { CardHcd } from '@/models/CardHcd';
import { refusal, startStore } from '@/testing/testStore';
import { WithStore } from '@/testing/WithStore';
import { patActions } from '@/store/resourceActions';
import { useListRead } from './useListRead';

it('keeps its records when another screen puts its own into the slice', async () => {
  const { dispatch } = startStore(() => ({ items: [{ id: 'Lyon' }] }));
  const { result } = renderHook(
    () => useListRead<CardHcd>(patActions.centersActions, { rootCenterId: 'c1' }),
    { wrapper: WithStore },
  );
  await waitFor(() => expect(result.current.isLoading).toBe(false));
  act(() => void dispatch(patActions.centersActions.setItems([{ id: 'Lille' }])));
  expect(result.current.items).toEqual([expect.any(CardHcd)]);
  expect(result.current.items[0]?.id).toBe('Lyon');
});

it('offers nothing of an earlier query when the next one fails', async () => {
  startStore((_request, { payload }) => {
    if (payload?.rootCenterId === 'c2') throw refusal(500);
    return { items: [{ id: 'Lyon' }] };
  });
  const { result, rerender } = renderHook(
    (rootCenterId: string) => useListRead<CardHcd>(patActions.centersActions, { rootCenterId }),
    { wrapper: WithStore, initialProps: 'c1' },
  );
  await waitFor(() => expect(result.current.items).toHaveLength(1));
  rerender('c2');
  await waitFor(() => expect(result.current.failure).toBeTruthy());
  expect(result.current.items).toEqual([]);
});

import { act, renderHook, waitFor } from '@testing-library/react';
import { expect, it } from 'vitest';
import { CardHcd } from '@/models/CardHcd';
import { startStore } from '@/models/testStore';
import { WithStore } from '@/models/WithStore';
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

import { renderHook } from '@testing-library/react';
import { expect, it } from 'vitest';
import { CardHcd } from '@/models/CardHcd';
import { startStore } from '@/testing/testStore';
import { WithStore } from '@/testing/WithStore';
import { setTunnelItem, setupTunnel } from '@/store/slices/tunnelActions';
import { useBookedCard } from './useBookedCard';

it('forgets when a booking began that the patient leaves, but not when the next one did', () => {
  const { dispatch, getState } = startStore();
  dispatch(setTunnelItem(new CardHcd({ id: 'card' })));
  const first = renderHook(() => useBookedCard(), { wrapper: WithStore });
  expect(getState().tunnel.setup.tunnelStartDate).toBeTruthy();
  first.unmount();
  expect(getState().tunnel.setup).toEqual({});

  const second = renderHook(() => useBookedCard(), { wrapper: WithStore });
  const next = { tunnelStartDate: '2026-06-01T07:00:00Z' };
  dispatch(setupTunnel(next));
  second.unmount();
  expect(getState().tunnel.setup).toBe(next);
});

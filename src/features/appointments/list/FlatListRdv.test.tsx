import { act, render, screen } from '@testing-library/react';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { Appointments } from '@/models/Appointments';
import { startStore } from '@/testing/testStore';
import { WithStore } from '@/testing/WithStore';
import { cancelledLast, FlatListRdv } from './FlatListRdv';

const MINUTE = 60_000;
beforeEach(() => void vi.useFakeTimers({ now: Date.parse('2026-05-04T10:00:30Z') }));
afterEach(() => void vi.useRealTimers());

it('keeps each status together, and what was called off at the end', () => {
  const statuses = ['CANCELLED', 'COMPLETED', 'NONE', 'CANCELLED', 'IN_PROGRESS', 'NONE'];
  const appointments = statuses.map(
    (appointmentStatus, index) => new Appointments({ id: String(index), appointmentStatus }),
  );
  expect(cancelledLast(appointments).map(({ id }) => id)).toEqual(['1', '2', '5', '4', '0', '3']);
});

it('lets patients into a video consultation from shortly before its start, and not for ever', async () => {
  startStore();
  const inMinutes = (minutes: number) => new Date(Date.now() + minutes * MINUTE).toISOString();
  const record = { id: '1', type: 'TELECONSULTATION', startDate: inMinutes(20), endDate: inMinutes(120) };
  render(<FlatListRdv data={[new Appointments(record)]} />, { wrapper: WithStore });
  const offers: (string | undefined)[] = [];
  for (const minutes of [0, 5, 80, 40]) {
    await act(() => vi.advanceTimersByTimeAsync(minutes * MINUTE));
    offers.push(screen.queryByText(/Tester mon matériel|Démarrer la visio/)?.textContent);
  }
  expect(offers).toEqual(['Tester mon matériel', 'Démarrer la visio', 'Tester mon matériel', undefined]);
});

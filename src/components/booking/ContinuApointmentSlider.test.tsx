import { act, fireEvent, render, screen } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import { CardHcd } from '@/models/CardHcd';
import { account, startStore } from '@/testing/testStore';
import { User } from '@/models/User';
import { WithStore } from '@/testing/WithStore';
import { t } from '@/services/translation';
import { hcdActions, sharedActions } from '@/store/resourceActions';
import { addSelection, setTunnelItem, setupTunnel } from '@/store/slices/tunnelActions';
import { ContinuApointmentSlider } from './ContinuApointmentSlider';

vi.mock('@/navigation/navigation', async (original) => ({
  ...(await original<object>()),
  getRouteName: () => 'home',
}));

const cardAt = (id: string) =>
  new CardHcd({ id: `card ${id}`, url: 'jeanne', center: { id }, professional: { practitionerId: 'p' } });

it('goes on at the centre of the booking, though the practitioner was looked at in another one', async () => {
  const startDateTime = new Date(Date.now() + 24 * 3600_000).toISOString();
  const { dispatch, getState } = startStore(() => new Promise(() => {}));
  dispatch(sharedActions.usersActions.setItem(new User(account)));
  dispatch(setTunnelItem(cardAt('Lyon')));
  dispatch(
    setupTunnel({ practitionerUrl: 'jeanne', centerId: 'Lyon', tunnelStartDate: new Date().toISOString() }),
  );
  dispatch(addSelection('consultationReason', { id: 'r', name: 'Suivi' }));
  const slot = { id: 's', startDateTime, startDateInPractitionerTimeZone: startDateTime };
  dispatch(addSelection('availability', slot));
  dispatch(hcdActions.getActions().setItem(cardAt('Lille')));

  render(<ContinuApointmentSlider item={{}} />, { wrapper: WithStore });
  await act(async () => void fireEvent.click(screen.getByText(t('finalizeBtnLabel'))));
  expect(getState().tunnel.item.center?.id).toBe('Lyon');
});

import { fireEvent, render, screen } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import { TlcStepId } from '@/models/constants/appConstants';
import { setCurrentUser } from '@/models/session';
import { account, startStore } from '@/testing/testStore';
import { WithStore } from '@/testing/WithStore';
import { setFindTlcSetting } from '@/store/slices/globalActions';
import { addSelection } from '@/store/slices/tunnelActions';
import { PatientAccountDelete } from './PatientAccountDelete';

it('takes the deleted person out of what is being booked', async () => {
  const { dispatch, getState } = startStore();
  setCurrentUser(account);
  const chosen = { id: 'child', firstName: 'Zoé' };
  dispatch(addSelection('patient', chosen));
  dispatch(setFindTlcSetting(TlcStepId.PATIENT_CHOICE, chosen));
  const onDeleted = vi.fn();
  render(
    <WithStore>
      <PatientAccountDelete profileId="child" onDeleted={onDeleted} />
    </WithStore>,
  );
  fireEvent.click(screen.getByText('Supprimer le profil'));
  await vi.waitFor(() => expect(onDeleted).toHaveBeenCalled());
  expect(getState().tunnel.patient).toEqual({});
  expect(getState().global.findImmediateTlc.patient).toBe(false);
});

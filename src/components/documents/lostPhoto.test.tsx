import { render, renderHook } from '@testing-library/react';
import { afterEach, expect, it, vi } from 'vitest';
import { account, startStore } from '@/testing/testStore';
import { setCurrentUser } from '@/models/User';
import { WithStore } from '@/testing/WithStore';
import { navigation } from '@/navigation/navigation';
import { filePicker } from '@/platform/filePicker';
import * as device from '@/services/device';
import { useLostPhoto, useNotedUpload } from './lostPhoto';

const params = { context: 'appointment', appointment: { id: 'a', centerId: 'c' } };
const Form = () => void useNotedUpload(params);
const photo = { uri: 'file:///photo.jpg' };

afterEach(() => vi.restoreAllMocks());

it.each([
  ['the same patient', account.id, [['documents_upload_modal', { ...params, file: photo }]]],
  ['nobody else', 'other', []],
])('opens the form with the photo again for %s after Android has ended the app', async (_, id, opened) => {
  vi.spyOn(device, 'isPlatformAndroid').mockReturnValue(true);
  const take = vi.spyOn(filePicker, 'takeLostPhoto').mockResolvedValue(photo);
  const navigate = vi.spyOn(navigation, 'navigate').mockImplementation(() => {});
  startStore();
  setCurrentUser(account);
  // Never taken down: the system has ended the app.
  render(<Form />, { wrapper: WithStore });
  await new Promise((resolve) => setTimeout(resolve));

  startStore();
  setCurrentUser({ ...account, id });
  renderHook(() => useLostPhoto(true), { wrapper: WithStore });
  await vi.waitFor(() => expect(take).toHaveBeenCalled());
  await new Promise((resolve) => setTimeout(resolve));
  expect(navigate.mock.calls).toEqual(opened);
});

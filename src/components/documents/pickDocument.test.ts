import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { filePicker } from '@/platform/filePicker';
import { systemPermissions } from '@/platform/permissions';
import type { PermissionStatus } from '@/platform/permissions/types';
import * as device from '@/services/device';
import * as messages from '@/services/messages';
import { launchCamera, openDocumentPicker, openGallery } from './pickDocument';

const picture = { uri: 'file:///picture.jpg' };

beforeEach(() => {
  vi.spyOn(device, 'getPlatform').mockReturnValue('ios');
  vi.spyOn(systemPermissions, 'openSettings').mockResolvedValue(undefined);
  vi.spyOn(filePicker, 'takePhoto').mockResolvedValue(picture);
  vi.spyOn(filePicker, 'pickPhoto').mockResolvedValue(picture);
});
afterEach(() => void vi.restoreAllMocks());

it.each<[string, typeof launchCamera, PermissionStatus, RegExp | null]>([
  ['the camera when it can still be asked for', launchCamera, 'denied', null],
  ['no camera that only the settings can grant', launchCamera, 'blocked', /caméra/],
  ['the gallery, also with some of its pictures', openGallery, 'limited', null],
  ['no gallery that was refused', openGallery, 'denied', /médias/],
])('opens %s', async (_, open, status, refusal) => {
  vi.spyOn(systemPermissions, 'request').mockResolvedValue(status);
  vi.spyOn(systemPermissions, 'check').mockResolvedValue(status);
  const dialog = vi.spyOn(messages, 'messageError').mockReturnValue();
  const onPicked = vi.fn();
  await open(onPicked);
  expect(onPicked.mock.calls).toEqual(refusal ? [] : [[picture]]);
  if (!refusal) return;
  const [text, confirm] = dialog.mock.calls[0] as [string, () => void];
  expect(text).toMatch(refusal);
  confirm();
  expect(systemPermissions.openSettings).toHaveBeenCalledOnce();
});

it('clears an earlier choice when the patient changes their mind, but not when the picker fails', async () => {
  const dialog = vi.spyOn(messages, 'error').mockReturnValue();
  const onPicked = vi.fn();
  vi.spyOn(filePicker, 'pickFile').mockResolvedValueOnce(null).mockRejectedValueOnce(new Error('Failed'));
  await openDocumentPicker(onPicked);
  await openDocumentPicker(onPicked);
  expect(onPicked.mock.calls).toEqual([[null]]);
  expect(dialog.mock.lastCall).toEqual([[expect.stringContaining('sélection de ce document'), 43]]);
});

import { filePicker } from '@/platform/filePicker';
import type { PickedFile } from '@/platform/filePicker/types';
import { systemPermissions } from '@/platform/permissions';
import type { PermissionStatus, SystemPermission } from '@/platform/permissions/types';
import { getPlatform } from '@/services/device';
import { errorCatalog } from '@/services/errorCatalog';
import { error, hideModal, messageError } from '@/services/messages';

/** Gets nothing when the patient changed their mind. */
type OnPicked = (file: PickedFile | null) => void;

async function ask(permission: SystemPermission): Promise<PermissionStatus> {
  await systemPermissions.request(permission);
  return systemPermissions.check(permission);
}

const explainRefusal = (text: string) =>
  messageError(`${text}\nConsultez vos permissions d'accès`, () => {
    hideModal();
    void systemPermissions.openSettings();
  });

export async function launchCamera(onPicked: OnPicked): Promise<void> {
  // A browser leaves the picture to the device's own camera application, which needs no permission of the page.
  const status = getPlatform() === 'web' ? 'granted' : await ask('camera');
  if (status === 'blocked' || status === 'unavailable') {
    explainRefusal("L'accès à la caméra de votre téléphone est impossible. ");
    return;
  }
  onPicked(await filePicker.takePhoto());
}

export async function openGallery(onPicked: OnPicked): Promise<void> {
  const status = await ask('photos');
  if (status !== 'granted' && status !== 'limited') {
    explainRefusal("L'accès à vos médias est impossible. ");
    return;
  }
  onPicked(await filePicker.pickPhoto());
}

export async function openDocumentPicker(onPicked: OnPicked): Promise<void> {
  try {
    onPicked(await filePicker.pickFile());
  } catch {
    error(errorCatalog.DOCUMENTS.CANT_PICK_FILE);
  }
}

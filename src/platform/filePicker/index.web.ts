import type { FilePicker, PickedFile } from './types';

/** The browser asks for the file; a phone's browser offers its camera for `capture`. */
const choose = (accept: string, capture?: string) =>
  new Promise<PickedFile | null>((resolve) => {
    const input = document.createElement('input');
    input.type = 'file';
    input.accept = accept;
    if (capture) input.setAttribute('capture', capture);
    input.hidden = true;
    const finish = () => {
      const file = input.files?.[0];
      input.remove();
      resolve(
        file
          ? { uri: URL.createObjectURL(file), name: file.name, mimeType: file.type, size: file.size }
          : null,
      );
    };
    input.addEventListener('change', finish);
    input.addEventListener('cancel', finish);
    // Some browsers forget a field that is not part of the page.
    document.body.append(input);
    input.click();
  });

export const filePicker: FilePicker = {
  takePhoto: () => choose('image/*', 'environment'),
  pickPhoto: () => choose('image/*'),
  pickFile: () => choose('application/pdf,image/*,text/plain'),
  takeLostPhoto: async () => null,
};

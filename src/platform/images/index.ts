import { File } from 'expo-file-system';
import { ImageManipulator, SaveFormat } from 'expo-image-manipulator';
import type { ChosenFile, FilePort } from '@core/rest/files';

const JPEG = 'image/jpeg';
const QUALITY = 0.85;

type FileAddress = Exclude<ChosenFile, Blob>;

const readAt = async (uri: string) => new Uint8Array(await new File(uri).arrayBuffer());

export const files: FilePort = {
  read: async (file) => {
    const { uri, name = 'file', type = 'application/octet-stream' } = file as FileAddress;
    return { name, type, bytes: await readAt(uri) };
  },

  toJPEG: async (file, limit) => {
    const { uri, name = 'file' } = file as FileAddress;
    const picture = await ImageManipulator.manipulate(uri).renderAsync();
    const isTooLarge = Math.max(picture.width, picture.height) > limit;
    const size = picture.width > picture.height ? { width: limit } : { height: limit };
    const sent = isTooLarge ? await ImageManipulator.manipulate(picture).resize(size).renderAsync() : picture;

    const saved = await sent.saveAsync({ format: SaveFormat.JPEG, compress: QUALITY });
    try {
      return { name, type: JPEG, bytes: await readAt(saved.uri) };
    } finally {
      // The copy may show a medical document: it doesn't stay behind in the clear.
      new File(saved.uri).delete();
    }
  },

  // The phones' requests take any part that names itself and gives its bytes; their `Blob` cannot hold bytes.
  toFormPart: ({ name, type, bytes }) => ({ name, type, bytes: async () => bytes }) as unknown as Blob,
};

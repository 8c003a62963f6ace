import type { FilePort } from './files';

/** Files where the platform has standard ones: browsers and Node. Whoever can draw pictures brings `toJPEG`. */
export const webFiles: FilePort = {
  read: async (file) => {
    const blob = file instanceof Blob ? file : await (await fetch(file.uri)).blob();
    const { name = 'file', type = blob.type } = file as { name?: string; type?: string };
    return { name, type, bytes: new Uint8Array(await blob.arrayBuffer()) };
  },
  toJPEG: () => Promise.reject(new Error('No picture encoder here')),
  toFormPart: ({ name, type, bytes }) => new File([bytes], name, { type }),
};

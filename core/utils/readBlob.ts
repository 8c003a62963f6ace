// The app doesn't use this file: answers and files give their bytes themselves.
/** The bytes of a file. The reader works on phones, whose blobs cannot give their bytes themselves. */
export const readBlob = (blob: Blob): Promise<ArrayBuffer> =>
  new Promise((resolve, reject) => {
    const reader = new FileReader();
    reader.addEventListener('load', () => resolve(reader.result as ArrayBuffer));
    reader.addEventListener('error', () => reject(reader.error));
    reader.readAsArrayBuffer(blob);
  });

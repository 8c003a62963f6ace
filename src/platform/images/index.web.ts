/*
 * Makes JPEGs of limited size in the browser and takes the rest from the shared web functions. A
 * picture is decoded to a bitmap, drawn on a canvas and encoded from there.
 */
import type { FilePort } from '@core/rest/files';
import { webFiles } from '@core/rest/webFiles';

const JPEG = 'image/jpeg';
const QUALITY = 0.85;

export const files: FilePort = {
  ...webFiles,
  toJPEG: async (file, limit) => {
    const { name, type, bytes } = await webFiles.read(file);
    const picture = await createImageBitmap(new Blob([bytes], { type }));
    // The longer side decides, and the 1 keeps small pictures from growing: with a limit of 2000,
    // 4000 × 3000 is halved to 2000 × 1500, while 800 × 600 stays.
    const scale = Math.min(1, limit / Math.max(picture.width, picture.height));
    const canvas = document.createElement('canvas');
    canvas.width = Math.round(picture.width * scale);
    canvas.height = Math.round(picture.height * scale);

    const context = canvas.getContext('2d');
    if (!context) throw new Error('The browser offers no canvas');
    // A JPEG has no transparency: without this, transparent parts turn black.
    context.fillStyle = 'white';
    context.fillRect(0, 0, canvas.width, canvas.height);
    context.drawImage(picture, 0, 0, canvas.width, canvas.height);
    picture.close();

    const jpeg = await new Promise<Blob | null>((resolve) => canvas.toBlob(resolve, JPEG, QUALITY));
    if (!jpeg) throw new Error('The browser could not write the picture');
    return { name, type: JPEG, bytes: new Uint8Array(await jpeg.arrayBuffer()) };
  },
};

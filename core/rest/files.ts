import type { Bytes } from '../crypto/bytes';

/** A file that the patient chose: a browser hands it over itself, a phone names its address. */
export type ChosenFile = Blob | { uri: string; name?: string; type?: string };

export interface FileContent {
  name: string;
  type: string;
  bytes: Bytes;
}

/** Where phones and browsers differ when a request carries a file. */
export interface FilePort {
  read(file: ChosenFile): Promise<FileContent>;
  /** The picture as a JPEG whose longer side has at most `limit` pixels. */
  toJPEG(file: ChosenFile, limit: number): Promise<FileContent>;
  /** A part that the platform's `FormData` sends as a file. */
  toFormPart(file: FileContent): Blob;
}

export const isChosenFile = (value: unknown): value is ChosenFile =>
  value instanceof Blob || typeof (value as { uri?: unknown } | null | undefined)?.uri === 'string';

/** The picture as a JPEG, unless that makes it larger or the platform cannot read the picture. */
export async function toJPEGBlob(files: FilePort, image: ChosenFile, limit: number): Promise<FileContent> {
  const [original, jpeg] = await Promise.all([
    files.read(image),
    files.toJPEG(image, limit).catch(() => undefined),
  ]);
  return jpeg && jpeg.bytes.length <= original.bytes.length ? jpeg : original;
}

/**
 * An answer that is no text: bytes and their media type.
 * Getters, not fields: callers spread answers into records, and this one must add nothing there.
 */
export class RawBody {
  readonly #bytes: Bytes;
  readonly #type: string;

  constructor(bytes: Bytes, type: string) {
    this.#bytes = bytes;
    this.#type = type;
  }

  get bytes(): Bytes {
    return this.#bytes;
  }

  get type(): string {
    return this.#type;
  }
}

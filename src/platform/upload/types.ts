/** One file on its way to the platform, as one multipart request. */
export interface BackgroundUploadOptions {
  url: string;
  headers: Record<string, string>;
  /** The file on the device, as the picker gave it. */
  file: { uri: string; name?: string; mimeType?: string };
  /** The name of the part that carries the file's bytes. */
  field: string;
  /** Further parts, as texts. */
  parameters: Record<string, string>;
}

export interface UploadAnswer {
  status: number;
  body: string;
}

/**
 * Sends the file. Goes on while the app is in the background and when the screen that started it has closed.
 * Resolves with whatever the server answered; rejects when no answer came. `onProgress` gets 0 to 100.
 */
export type Upload = (
  request: BackgroundUploadOptions,
  onProgress?: (percentage: number) => void,
) => Promise<UploadAnswer>;

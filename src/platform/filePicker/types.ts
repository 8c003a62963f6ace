/** A file as the device's picker describes it. */
export interface PickedFile {
  uri: string;
  name?: string;
  mimeType?: string;
  /** In bytes. */
  size?: number;
}

/** Each way gives nothing when the user changes their mind. */
export interface FilePicker {
  takePhoto(): Promise<PickedFile | null>;
  pickPhoto(): Promise<PickedFile | null>;
  /** A PDF, a picture or a plain text. */
  pickFile(): Promise<PickedFile | null>;
  /** What the patient took or picked when Android had ended the app meanwhile. It is given once. */
  takeLostPhoto(): Promise<PickedFile | null>;
}

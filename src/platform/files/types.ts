import type { Bytes } from '@core/crypto/bytes';

export interface StoredFile {
  path: string;
  size: number;
  /** When it was written, in milliseconds. */
  writtenAt: number;
}

/** The app's own files, by their absolute path. */
export interface DeviceFiles {
  /** The folder for them, without a slash at its end. No backup of the device copies it, and the system may empty it. */
  directory: string;
  /** Where copies lie of what the patient chose to send. */
  pickedFolders: readonly string[];
  exists(path: string): Promise<boolean>;
  /** Makes the folders on the way. The file stands whole at its path, or not at all. */
  write(path: string, bytes: Bytes): Promise<void>;
  remove(path: string): Promise<void>;
  /** The files of a folder and of those in it; none when there is no such folder. */
  list(directory: string): Promise<StoredFile[]>;
  /** What an image or document view opens. */
  addressOf(path: string): string;
}

import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

/** A clear copy on the device (see `services/fileCache.ts`). */
export interface DocumentFile {
  /** Its address as `files.addressOf` gives it. */
  uri: string;
  /** The name that the patient reads. */
  name: string;
  mimeType: string;
}

export interface DeviceDocuments {
  /** The system's own viewer, with its choice of applications; in a browser a page of its own. Rejects when nothing can show it. */
  open(file: DocumentFile): Promise<void>;
  /** Puts a copy where the patient finds it again: the downloads, or a place of their choice. False when they changed their mind. */
  save(file: DocumentFile): Promise<boolean>;
}

export interface PdfViewProps {
  uri: string;
  /** Shown until the first page stands. */
  placeholder?: ReactNode;
  onError?: (error: unknown) => void;
  style?: StyleProp<ViewStyle>;
}

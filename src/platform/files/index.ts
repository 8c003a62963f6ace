/*
 * Keeps the app's files in the device's cache folder. Callers deal in plain absolute paths; the
 * scheme is added on the way to the file library and taken off again in listings.
 */
import { Directory, File, Paths } from 'expo-file-system';
import { Platform } from 'react-native';
import type { DeviceFiles } from './types';

const SCHEME = 'file://';
const toPath = (uri: string) => uri.replace(SCHEME, '').replace(/\/$/, '');
const directory = toPath(Paths.cache.uri);
const fileAt = (path: string) => new File(SCHEME + path);
const filesIn = (folder: Directory): File[] =>
  folder.list().flatMap((entry) => (entry instanceof File ? entry : filesIn(entry)));

export const files: DeviceFiles = {
  directory,
  pickedFolders: ['ImagePicker', 'DocumentPicker', 'uploads'].map((name) => `${directory}/${name}`),
  exists: async (path) => fileAt(path).exists,
  write: async (path, bytes) => {
    // The bytes go to a neighbour first: if writing stops halfway, only `a.pdf.part` is
    // incomplete, and `a.pdf` is untouched until the move.
    const unfinished = fileAt(`${path}.part`);
    unfinished.create({ intermediates: true, overwrite: true });
    unfinished.write(bytes);
    await unfinished.move(fileAt(path), { overwrite: true });
  },
  remove: async (path) => fileAt(path).delete(),
  list: async (path) => {
    const folder = new Directory(SCHEME + path);
    if (!folder.exists) return [];
    return filesIn(folder).map((file) => ({
      path: toPath(file.uri),
      size: file.size,
      writtenAt: file.lastModified ?? 0,
    }));
  },
  addressOf: (path) => (Platform.OS === 'android' ? SCHEME + path : path),
};

import * as DocumentPicker from 'expo-document-picker';
import * as ImagePicker from 'expo-image-picker';
import { Platform } from 'react-native';
import { fileNameOf } from '../documents/fileName';
import type { FilePicker, PickedFile } from './types';

const pictureOptions: ImagePicker.ImagePickerOptions = {
  mediaTypes: ['images'],
  // The editor of iOS cuts every picture to a square: a prescription would lose its head or its foot.
  allowsEditing: Platform.OS === 'android',
  quality: 1,
  // An iPhone keeps its photos in a format that the platform refuses.
  preferredAssetRepresentationMode: ImagePicker.UIImagePickerPreferredAssetRepresentationMode.Compatible,
};

/** By the name that the file is sent under, a later look finds whether the platform has it. */
const named = (file: PickedFile): PickedFile => ({
  ...file,
  name: file.name && fileNameOf({ name: file.name, mimeType: file.mimeType ?? '' }),
});

function firstPicture({ canceled, assets }: ImagePicker.ImagePickerResult): PickedFile | null {
  const [picture] = canceled ? [] : assets;
  if (!picture) return null;
  const { uri, fileName, mimeType, fileSize } = picture;
  return named({ uri, name: fileName ?? undefined, mimeType, size: fileSize });
}

export const filePicker: FilePicker = {
  takePhoto: async () => firstPicture(await ImagePicker.launchCameraAsync(pictureOptions)),
  pickPhoto: async () => firstPicture(await ImagePicker.launchImageLibraryAsync(pictureOptions)),
  takeLostPhoto: async () => {
    const result = await ImagePicker.getPendingResultAsync();
    return result && 'assets' in result ? firstPicture(result) : null;
  },
  pickFile: async () => {
    const { canceled, assets } = await DocumentPicker.getDocumentAsync({
      type: ['application/pdf', 'image/*', 'text/plain'],
      copyToCacheDirectory: true,
      multiple: false,
    });
    const [file] = canceled ? [] : assets;
    return file ? named(file) : null;
  },
};

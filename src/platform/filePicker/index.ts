import * as DocumentPicker from 'expo-document-picker';
import * as ImagePicker from 'expo-image-picker';
import { Platform } from 'react-native';
import type { FilePicker, PickedFile } from './types';

const pictureOptions: ImagePicker.ImagePickerOptions = {
  mediaTypes: ['images'],
  // The editor of iOS cuts every picture to a square: a prescription would lose its head or its foot.
  allowsEditing: Platform.OS === 'android',
  quality: 1,
  // An iPhone keeps its photos in a format that the platform refuses.
  preferredAssetRepresentationMode: ImagePicker.UIImagePickerPreferredAssetRepresentationMode.Compatible,
};

function firstPicture({ canceled, assets }: ImagePicker.ImagePickerResult): PickedFile | null {
  const [picture] = canceled ? [] : assets;
  if (!picture) return null;
  const { uri, fileName, mimeType, fileSize } = picture;
  return { uri, name: fileName ?? undefined, mimeType, size: fileSize };
}

export const filePicker: FilePicker = {
  takePhoto: async () => firstPicture(await ImagePicker.launchCameraAsync(pictureOptions)),
  pickPhoto: async () => firstPicture(await ImagePicker.launchImageLibraryAsync(pictureOptions)),
  pickFile: async () => {
    const { canceled, assets } = await DocumentPicker.getDocumentAsync({
      type: ['application/pdf', 'image/*', 'text/plain'],
      copyToCacheDirectory: true,
      multiple: false,
    });
    return canceled ? null : (assets[0] ?? null);
  },
};

// The app doesn't use this file: what stands here draws nothing.
import { View } from 'react-native';

export const FormBuilder = () => <View />;

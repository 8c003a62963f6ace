// The app doesn't use this file yet.
import { View } from 'react-native';

export const FormBuilder = () => <View />;

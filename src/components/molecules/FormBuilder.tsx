import { View } from 'react-native';

export const FormBuilder = () => <View />;

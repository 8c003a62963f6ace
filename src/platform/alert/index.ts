import { Alert } from 'react-native';
import type { SystemAlert } from './types';

export const systemAlert: SystemAlert = (title, text, button, onPress) =>
  Alert.alert(title, text, [{ text: button, onPress }], { cancelable: false });

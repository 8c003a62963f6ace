/** Gestures work inside it only: Android needs one of its own in each window. */
export { GestureHandlerRootView as GestureRoot } from 'react-native-gesture-handler';

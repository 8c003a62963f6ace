/** The library wants to be loaded before any screen. */
export { GestureHandlerRootView as GestureRoot } from 'react-native-gesture-handler';

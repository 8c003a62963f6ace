/** A browser's gestures need no root, and their library can come later. */
export { View as GestureRoot } from 'react-native';

import { View } from 'react-native';
import { header } from '@/navigation/stacks';

/** Keeps long titles as far from the right edge as the back button keeps them from the left one. */
const headerRight = () => <View style={{ width: 20 }} />;

/** The header of the account's screens. */
export const titled = (title: string) => ({ ...header.flatGradient(title), headerRight });

import { memo } from 'react';
import { View } from 'react-native';
import { styleBottomTabViewContainer } from '@/components/organisms/TabBar';

/** Takes the room that a short page leaves. */
export const TabNavigationSpace = memo(() => <View style={styleBottomTabViewContainer} />);

import { Platform } from 'react-native';
import { heightBottomTab } from '@/components/organisms/TabBar';

export const patSearchConstants = {
  /** What stays of the sheet over the map: room for one card above the tab bar. */
  heightSmallBottomTab: 200 + (Platform.OS === 'ios' ? 40 : 60) + heightBottomTab,
  /** How far the map goes on under the sheet's round corners. */
  mapOverlap: Platform.OS === 'ios' ? 45 : 7,
};

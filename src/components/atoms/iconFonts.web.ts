import Ionicons from '@expo/vector-icons/Ionicons';
import { lazy, type ComponentType } from 'react';

/** Without the network the icon stays away, and the screen around it stays. */
const whenDrawn = (load: () => Promise<object>) =>
  lazy(() => load().catch(() => ({ default: () => null })) as Promise<{ default: ComponentType }>);

/** The lists of their glyphs weigh a tenth of the page's scripts: those of most fonts wait for their first icon. */
export const iconFonts = {
  Ionicons,
  FontAwesome5: whenDrawn(() => import('@expo/vector-icons/FontAwesome5')),
  FontAwesome: whenDrawn(() => import('@expo/vector-icons/FontAwesome')),
  MaterialCommunityIcons: whenDrawn(() => import('@expo/vector-icons/MaterialCommunityIcons')),
  MaterialIcons: whenDrawn(() => import('@expo/vector-icons/MaterialIcons')),
  AntDesign: whenDrawn(() => import('@expo/vector-icons/AntDesign')),
  Fontisto: whenDrawn(() => import('@expo/vector-icons/Fontisto')),
  Entypo: whenDrawn(() => import('@expo/vector-icons/Entypo')),
  SimpleLineIcons: whenDrawn(() => import('@expo/vector-icons/SimpleLineIcons')),
};

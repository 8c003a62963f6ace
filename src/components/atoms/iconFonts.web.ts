import Ionicons from '@expo/vector-icons/Ionicons';
import { lazy, type ComponentType } from 'react';

interface Module {
  default: ComponentType & { loadFont?: () => Promise<void> };
}

const RETRY_DELAY = 2000;

/** Without the network the icon stays away until it is back, and the screen around it stays. */
async function fetchIcons(load: () => Promise<object>): Promise<Module> {
  try {
    const icons = (await load()) as Module;
    // An icon that is drawn before its font has come would stay empty.
    await icons.default.loadFont?.();
    return icons;
  } catch {
    await new Promise((resolve) => setTimeout(resolve, RETRY_DELAY));
    return fetchIcons(load);
  }
}

const whenDrawn = (load: () => Promise<object>) => lazy(() => fetchIcons(load));

/** The font library asks for a font once; when it didn't come, the browser would draw boxes for good. */
document.fonts?.addEventListener('loadingerror', ({ fontfaces }) => {
  const styles = document.getElementById('expo-generated-fonts') as HTMLStyleElement | null;
  const rules = [...(styles?.sheet?.cssRules ?? [])] as CSSFontFaceRule[];
  for (const { family } of fontfaces) {
    const rule = rules.find(({ style }) => style.getPropertyValue('font-family') === family);
    if (!rule) continue;
    const face = new FontFace(family, rule.style.getPropertyValue('src'));
    document.fonts.add(face);
    // A failure comes back here.
    setTimeout(() => void face.load().catch(() => {}), RETRY_DELAY);
  }
});

/** The lists of their glyphs weigh a tenth of the page's scripts: those of most fonts wait for their first icon. */
export const iconFonts = {
  Ionicons: whenDrawn(async () => ({ default: Ionicons })),
  FontAwesome5: whenDrawn(() => import('@expo/vector-icons/FontAwesome5')),
  FontAwesome: whenDrawn(() => import('@expo/vector-icons/FontAwesome')),
  MaterialCommunityIcons: whenDrawn(() => import('@expo/vector-icons/MaterialCommunityIcons')),
  MaterialIcons: whenDrawn(() => import('@expo/vector-icons/MaterialIcons')),
  AntDesign: whenDrawn(() => import('@expo/vector-icons/AntDesign')),
  Fontisto: whenDrawn(() => import('@expo/vector-icons/Fontisto')),
  Entypo: whenDrawn(() => import('@expo/vector-icons/Entypo')),
  SimpleLineIcons: whenDrawn(() => import('@expo/vector-icons/SimpleLineIcons')),
};

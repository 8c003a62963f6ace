import { lazy, type ComponentType } from 'react';

interface Module {
  default: ComponentType & { loadFont?: () => Promise<void>; getFontFamily?: () => string };
}

const RETRY_DELAY = 2000;
/** The first screen stands by then. */
const START_TIME = 3000;

const isLoaded = (family: string): boolean =>
  [...document.fonts].some((face) => face.family === family && face.status === 'loaded');

/** Without the network the icon stays away until it is back, and the screen around it stays. */
async function fetchIcons(load: () => Promise<object>): Promise<Module> {
  try {
    const icons = (await load()) as Module;
    // An icon that is drawn before its font has come would stay empty, or be a box.
    await icons.default.loadFont?.();
    const family = icons.default.getFontFamily?.();
    if (family && document.fonts && !isLoaded(family)) await document.fonts.load(`1em "${family}"`);
    return icons;
  } catch {
    await new Promise((resolve) => setTimeout(resolve, RETRY_DELAY));
    return fetchIcons(load);
  }
}

const whenDrawn = (load: () => Promise<object>) => lazy(() => fetchIcons(load));

const missing = new Set<string>();

/** The page gets the font once it has come: one that it has before, the browser asks for at once, again and again. */
async function fetchFont(family: string, source: string): Promise<void> {
  await new Promise((resolve) => setTimeout(resolve, RETRY_DELAY));
  try {
    document.fonts.add(await new FontFace(family, source).load());
    missing.delete(family);
  } catch {
    await fetchFont(family, source);
  }
}

/** The font library asks for a font once; when it didn't come, the browser would draw boxes for good. */
document.fonts?.addEventListener('loadingerror', ({ fontfaces }) => {
  const styles = document.getElementById('expo-generated-fonts') as HTMLStyleElement | null;
  const rules = [...(styles?.sheet?.cssRules ?? [])] as CSSFontFaceRule[];
  for (const { family } of fontfaces) {
    const rule = rules.find(({ style }) => style.getPropertyValue('font-family') === family);
    if (!rule || missing.has(family) || isLoaded(family)) continue;
    missing.add(family);
    void fetchFont(family, rule.style.getPropertyValue('src'));
  }
});

const ionicons = () => import('@expo/vector-icons/Ionicons');
const entypo = () => import('@expo/vector-icons/Entypo');
/** The way back and the arrow of a choice: their fonts come before they are needed, as the network may be gone by then. */
if (document.fonts) setTimeout(() => void [ionicons, entypo].forEach(fetchIcons), START_TIME);

/** The lists of their glyphs weigh a tenth of the page's scripts: those of a font wait for its first icon. */
export const iconFonts = {
  Ionicons: whenDrawn(ionicons),
  FontAwesome5: whenDrawn(() => import('@expo/vector-icons/FontAwesome5')),
  FontAwesome: whenDrawn(() => import('@expo/vector-icons/FontAwesome')),
  MaterialCommunityIcons: whenDrawn(() => import('@expo/vector-icons/MaterialCommunityIcons')),
  MaterialIcons: whenDrawn(() => import('@expo/vector-icons/MaterialIcons')),
  AntDesign: whenDrawn(() => import('@expo/vector-icons/AntDesign')),
  Fontisto: whenDrawn(() => import('@expo/vector-icons/Fontisto')),
  Entypo: whenDrawn(entypo),
  SimpleLineIcons: whenDrawn(() => import('@expo/vector-icons/SimpleLineIcons')),
};

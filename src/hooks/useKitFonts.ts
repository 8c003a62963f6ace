import { useFonts } from 'expo-font';
import { kitFonts } from '@/theme/kitFonts';

/** True once the app can be drawn: with its fonts, or without them should their files fail to load. */
export function useKitFonts(): boolean {
  const [isLoaded, error] = useFonts(kitFonts);
  return isLoaded || error !== null;
}

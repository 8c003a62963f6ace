import { Poppins_400Regular } from '@expo-google-fonts/poppins/400Regular';
import { Poppins_400Regular_Italic } from '@expo-google-fonts/poppins/400Regular_Italic';
import { Poppins_500Medium } from '@expo-google-fonts/poppins/500Medium';
import { Poppins_600SemiBold } from '@expo-google-fonts/poppins/600SemiBold';
import { Poppins_700Bold } from '@expo-google-fonts/poppins/700Bold';
import { useFonts } from 'expo-font';

/** The names are those that the theme's styles ask for. Titles are set in Poppins too: no other title face is ours to ship. */
const kitFonts = {
  'Poppins-Regular': Poppins_400Regular,
  'Poppins-Italic': Poppins_400Regular_Italic,
  'Poppins-Medium': Poppins_500Medium,
  'Poppins-Bold': Poppins_700Bold,
  'CenturyGothic-Bold': Poppins_600SemiBold,
};

/** True once the app can be drawn: with its fonts, or without them should their files fail to load. */
export function useKitFonts(): boolean {
  const [isLoaded, error] = useFonts(kitFonts);
  return isLoaded || error !== null;
}

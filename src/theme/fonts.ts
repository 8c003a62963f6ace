import { Platform } from 'react-native';

/** In a browser the text is readable at once, in a plain face, should a font file come late or never. */
const family = (name: string) => (Platform.OS === 'web' ? `${name}, system-ui, sans-serif` : name);

/** The families under which `useKitFonts` registers the font files. `semiBold` is the medium cut. */
export const fonts = {
  regular: family('Poppins-Regular'),
  italic: family('Poppins-Italic'),
  bold: family('Poppins-Bold'),
  semiBold: family('Poppins-Medium'),
  title: family('CenturyGothic-Bold'),
} as const;

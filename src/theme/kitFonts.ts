import bold from '@/assets/fonts/Poppins-Bold.ttf';
import italic from '@/assets/fonts/Poppins-Italic.ttf';
import medium from '@/assets/fonts/Poppins-Medium.ttf';
import regular from '@/assets/fonts/Poppins-Regular.ttf';
import semiBold from '@/assets/fonts/Poppins-SemiBold.ttf';

/**
 * The names are those that the theme's styles ask for. Titles are set in Poppins too: no other title face is ours to ship.
 * The app waits for these files before it draws, so they hold no Devanagari letters, five sixths of the whole face.
 */
export const kitFonts = {
  'Poppins-Regular': regular,
  'Poppins-Italic': italic,
  'Poppins-Medium': medium,
  'Poppins-Bold': bold,
  'CenturyGothic-Bold': semiBold,
};

import { useEffect, useState } from 'react';
import { kitFonts } from '@/theme/kitFonts';

/**
 * As on phones. The faces belong to the document itself: those in the font library's style sheet
 * are fetched anew, and every text blinks, each time an icon font joins it.
 */
export function useKitFonts(): boolean {
  const [isReady, setIsReady] = useState(false);
  useEffect(() => {
    const load = async ([name, file]: [string, unknown]) => {
      const face = new FontFace(name, `url("${file}")`);
      document.fonts.add(face);
      await face.load();
    };
    void Promise.allSettled(Object.entries(kitFonts).map(load)).then(() => setIsReady(true));
  }, []);
  return isReady;
}

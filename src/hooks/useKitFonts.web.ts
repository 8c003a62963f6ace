import { useEffect, useState } from 'react';
import { kitFonts } from '@/theme/kitFonts';

async function load([name, file]: [string, unknown]): Promise<void> {
  const face = new FontFace(name, `url("${file}")`);
  document.fonts.add(face);
  await face.load();
}

/** The fonts load as soon as this module does: the first screen waits for them. */
const loading = Promise.allSettled(Object.entries(kitFonts).map(load));

/**
 * As on phones. The faces belong to the document itself: those in the font library's style sheet
 * are fetched anew, and every text blinks, each time an icon font joins it.
 */
export function useKitFonts(): boolean {
  const [isReady, setIsReady] = useState(false);
  useEffect(() => void loading.then(() => setIsReady(true)), []);
  return isReady;
}

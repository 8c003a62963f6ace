import { useEffect, useEffectEvent, useState } from 'react';
import { View } from 'react-native';
import { fileNameOf } from './fileName';
import type * as Pages from './PdfPages';
import type { DeviceDocuments, PdfViewProps } from './types';

/** What only shows something. A page of another type, also a drawing, could run scripts with the app's rights. */
const HARMLESS = /^(application\/pdf|text\/plain|image\/(png|jpe?g|gif|webp|bmp))$/;

/** Long enough for the new tab to read it; the document shall not stay in the browser for the rest of the day. */
const KEPT_FOR = 60_000;

export const documents: DeviceDocuments = {
  async open({ uri, mimeType }) {
    const type = mimeType.toLowerCase();
    if (!HARMLESS.test(type)) throw new Error(`A browser doesn't show ${type}`);
    // Browsers allow a new tab at the press alone, not after some waiting.
    const tab = window.open('', '_blank');
    if (!tab) throw new Error('The browser refused a new tab');
    try {
      const content = await (await fetch(uri)).arrayBuffer();
      const address = URL.createObjectURL(new Blob([content], { type }));
      tab.location.replace(address);
      setTimeout(() => URL.revokeObjectURL(address), KEPT_FOR);
    } catch (error) {
      tab.close();
      throw error;
    }
  },
  async save(file) {
    const link = document.createElement('a');
    link.href = file.uri;
    link.download = fileNameOf(file);
    link.click();
    return true;
  },
};

let pages: typeof Pages | undefined;

/** The library that reads the files is fetched with the first of them. */
export function PdfView(props: PdfViewProps) {
  const [Loaded, setLoaded] = useState(() => pages?.PdfPages);
  const fail = useEffectEvent((error: unknown) => props.onError?.(error));
  useEffect(() => {
    import('./PdfPages').then((module) => {
      pages = module;
      setLoaded(() => module.PdfPages);
    }, fail);
  }, []);
  return Loaded ? <Loaded {...props} /> : <View style={props.style}>{props.placeholder}</View>;
}

import type { PDFDocumentProxy } from 'pdfjs-dist';
import { useEffect, useEffectEvent, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { PdfPage } from './PdfPage';
import { openPdf } from './pdfLibrary';
import type { PdfViewProps } from './types';

interface OpenPdf {
  pdf: PDFDocumentProxy;
  /** Height by width of the first page; the others mostly have the same. */
  ratio: number;
}

export function PdfPages({ uri, placeholder, onError, style }: PdfViewProps) {
  const [open, setOpen] = useState<OpenPdf>();
  const [width, setWidth] = useState(0);
  const [isDrawn, setDrawn] = useState(false);
  const fail = useEffectEvent((error: unknown) => onError?.(error));

  useEffect(() => {
    let isGone = false;
    let close = () => {};
    const load = async () => {
      const data = await (await fetch(uri)).arrayBuffer();
      if (isGone) return;
      const task = openPdf(data);
      close = () => void task.destroy();
      const pdf = await Promise.race([task.promise, task.failure]);
      const { width: pageWidth, height } = (await pdf.getPage(1)).getViewport({ scale: 1 });
      if (!isGone) setOpen({ pdf, ratio: height / pageWidth });
    };
    load().catch((error) => !isGone && fail(error));
    return () => {
      isGone = true;
      close();
      setOpen(undefined);
      setDrawn(false);
    };
  }, [uri]);

  return (
    <View style={style} onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}>
      <ScrollView style={StyleSheet.absoluteFill}>
        {open &&
          width > 0 &&
          Array.from({ length: open.pdf.numPages }, (_page, index) => (
            <PdfPage
              key={index}
              pdf={open.pdf}
              number={index + 1}
              width={width}
              expectedRatio={open.ratio}
              onDrawn={() => setDrawn(true)}
              onError={(error) => onError?.(error)}
            />
          ))}
      </ScrollView>
      {!isDrawn && placeholder}
    </View>
  );
}

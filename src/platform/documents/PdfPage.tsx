import type { PDFDocumentProxy, PDFPageProxy } from 'pdfjs-dist';
import { useEffect, useEffectEvent, useRef, useState } from 'react';

/** More pixels than that make no visible difference, and cost a phone its memory. */
const FINEST = 3;

async function draw(page: PDFPageProxy, canvas: HTMLCanvasElement, width: number): Promise<void> {
  const { width: ownWidth } = page.getViewport({ scale: 1 });
  const density = Math.min(window.devicePixelRatio, FINEST);
  const viewport = page.getViewport({ scale: (width * density) / ownWidth });
  canvas.width = Math.round(viewport.width);
  canvas.height = Math.round(viewport.height);
  await page.render({ canvas, viewport }).promise;
}

/** What stands on the page, for those who have it read out. */
async function textOf(page: PDFPageProxy): Promise<string> {
  const { items } = await page.getTextContent();
  return items.map((item) => ('str' in item ? item.str : '')).join(' ');
}

export interface PdfPageProps {
  pdf: PDFDocumentProxy;
  number: number;
  width: number;
  /** Height by width, until the page itself is known. */
  expectedRatio: number;
  onDrawn: () => void;
  onError: (error: unknown) => void;
}

/** Drawn when it comes near the visible part, and forgotten when it is far away: a long document has many pages. */
export function PdfPage({ pdf, number, width, expectedRatio, onDrawn, onError }: PdfPageProps) {
  const element = useRef<HTMLCanvasElement>(null);
  const [isNear, setNear] = useState(false);
  const [ratio, setRatio] = useState(expectedRatio);
  const [text, setText] = useState('');
  const tellDrawn = useEffectEvent(onDrawn);
  const tellError = useEffectEvent(onError);

  useEffect(() => {
    const observer = new IntersectionObserver(([entry]) => setNear(entry.isIntersecting), {
      rootMargin: '100%',
    });
    if (element.current) observer.observe(element.current);
    return () => observer.disconnect();
  }, []);

  useEffect(() => {
    const canvas = element.current;
    if (!canvas || !isNear) return undefined;
    let isGone = false;
    const show = async () => {
      const page = await pdf.getPage(number);
      if (isGone) return;
      const { width: ownWidth, height } = page.getViewport({ scale: 1 });
      setRatio(height / ownWidth);
      await draw(page, canvas, width);
      if (isGone) return;
      tellDrawn();
      setText(await textOf(page));
    };
    show().catch((error) => !isGone && tellError(error));
    return () => {
      isGone = true;
      canvas.width = 0;
    };
  }, [pdf, number, width, isNear]);

  return (
    <canvas
      ref={element}
      role="img"
      aria-label={text || `Page ${number}`}
      style={{ display: 'block', width, height: width * ratio, marginBottom: 10, background: 'white' }}
    />
  );
}

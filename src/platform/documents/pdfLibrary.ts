import { getDocument, PDFWorker, type PDFDocumentLoadingTask } from 'pdfjs-dist/legacy/build/pdf.mjs';

interface Reader {
  worker: PDFWorker;
  /** Only ever rejects. */
  failure: Promise<never>;
}

let reader: Reader | undefined;

/** One thread reads all documents of a visit, beside the one that draws the screens. */
function startReader(): Reader {
  const port = new Worker(new URL('pdfjs-dist/legacy/build/pdf.worker.min.mjs', window.location.href));
  const failure = new Promise<never>((_resolve, reject) => {
    port.addEventListener('error', () => {
      // The reader's script couldn't be loaded: the next document tries again.
      reader = undefined;
      reject(new Error('The reader of PDF files could not start'));
    });
  });
  failure.catch(() => {});
  // The library's types know no other port than none.
  return { worker: new PDFWorker({ port: port as unknown as null }), failure };
}

export function openPdf(data: ArrayBuffer): PDFDocumentLoadingTask & { failure: Promise<never> } {
  reader ??= startReader();
  // Its faster decoders for scans are files of their own, which the bundler doesn't serve.
  const task = getDocument({ data, worker: reader.worker, useWasm: false });
  return Object.assign(task, { failure: reader.failure });
}

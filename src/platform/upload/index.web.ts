import { percentageOf, watchForStall } from './stall';
import type { Upload, UploadAnswer, BackgroundUploadOptions } from './types';

async function formOf({ file, field, parameters }: BackgroundUploadOptions): Promise<FormData> {
  const form = new FormData();
  for (const [name, value] of Object.entries(parameters)) form.append(name, value);
  const content = await (await fetch(file.uri)).blob();
  const typed = file.mimeType ? content.slice(0, content.size, file.mimeType) : content;
  form.append(field, typed, file.name ?? 'document');
  return form;
}

/** An upload ends with its page, so the browser asks before it leaves. Gives what ends that. */
function holdPage(): () => void {
  const ask = (event: Event) => event.preventDefault();
  window.addEventListener('beforeunload', ask);
  return () => window.removeEventListener('beforeunload', ask);
}

/** The browser's older way of asking: `fetch` tells nothing of what was sent. */
const send: Upload = async (request, onProgress) => {
  const form = await formOf(request);
  return new Promise<UploadAnswer>((resolve, reject) => {
    const exchange = new XMLHttpRequest();
    const stall = watchForStall(() => exchange.abort());
    exchange.upload.addEventListener('progress', ({ loaded, total }) => {
      stall.moved();
      onProgress?.(percentageOf(loaded, total));
    });
    exchange.addEventListener('load', () =>
      resolve({ status: exchange.status, body: exchange.responseText }),
    );
    exchange.addEventListener('error', () => reject(new Error('The upload got no answer')));
    exchange.addEventListener('abort', () => reject(new Error('The upload was given up: nothing moved')));
    exchange.addEventListener('loadend', stall.end);
    exchange.open('POST', request.url);
    for (const [name, value] of Object.entries(request.headers)) exchange.setRequestHeader(name, value);
    exchange.send(form);
  });
};

export const upload: Upload = (request, onProgress) => send(request, onProgress).finally(holdPage());

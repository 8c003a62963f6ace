import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { upload } from './index.web';

/** The browser's side of one exchange; the tests say what comes from the network. */
class Exchange extends EventTarget {
  static latest: Exchange;
  upload = new EventTarget();
  status = 0;
  responseText = '';
  form?: FormData;

  open() {}
  setRequestHeader() {}
  send(form: FormData) {
    this.form = form;
    Exchange.latest = this;
  }
  end(event: string) {
    this.dispatchEvent(new Event(event));
    this.dispatchEvent(new Event('loadend'));
  }
  abort() {
    this.end('abort');
  }
  answer(status: number, responseText: string) {
    Object.assign(this, { status, responseText });
    this.end('load');
  }
  move(loaded: number, total: number) {
    this.upload.dispatchEvent(Object.assign(new Event('progress'), { loaded, total }));
  }
}

async function start(onProgress?: (percentage: number) => void) {
  const answer = upload(
    {
      url: 'https://api.example/pat/documents',
      headers: { Authorization: 'Bearer abc' },
      file: { uri: 'data:text/plain,bonjour', name: 'note.txt', mimeType: 'text/plain' },
      field: 'file',
      parameters: { category: 'OTHER' },
    },
    onProgress,
  );
  answer.catch(() => {});
  await vi.waitFor(() => expect(Exchange.latest.form).toBeDefined());
  return { answer, exchange: Exchange.latest };
}

beforeEach(() => {
  vi.useFakeTimers({ toFake: ['setInterval', 'clearInterval'] });
  Exchange.latest = new Exchange();
  vi.stubGlobal('XMLHttpRequest', Exchange);
  vi.stubGlobal('window', new EventTarget());
});
afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

it('sends the file with its texts, and hands over any answer as it came', async () => {
  const { answer, exchange } = await start();
  const file = exchange.form?.get('file') as File;
  expect([exchange.form?.get('category'), file.name, file.type, await file.text()]).toEqual([
    'OTHER',
    'note.txt',
    'text/plain',
    'bonjour',
  ]);
  exchange.answer(502, '<html>');
  await expect(answer).resolves.toEqual({ status: 502, body: '<html>' });
});

it('has the browser ask before it leaves the page, until the upload has ended', async () => {
  const isAsking = () => !window.dispatchEvent(new Event('beforeunload', { cancelable: true }));
  const { answer, exchange } = await start();
  expect(isAsking()).toBe(true);
  exchange.end('error');
  await answer.catch(() => {});
  expect(isAsking()).toBe(false);
});

it('fails without an answer', async () => {
  const { answer, exchange } = await start();
  exchange.end('error');
  await expect(answer).rejects.toThrow('no answer');
});

it('takes its time while bytes move, and gives up when nothing does', async () => {
  const onProgress = vi.fn();
  const { answer, exchange } = await start(onProgress);
  for (const loaded of [10, 20, 30]) {
    vi.advanceTimersByTime(50_000);
    exchange.move(loaded, 40);
  }
  expect(onProgress.mock.calls).toEqual([[25], [50], [75]]);
  vi.advanceTimersByTime(65_000);
  await expect(answer).rejects.toThrow('nothing moved');
});

/** A Wi-Fi's sign-in page, which answers in the place of any file. */
const WEB_PAGE = /^\s*<(!doctype|html)/i;

/** Texts come in UTF-8, or from older programs with one byte a character. */
export function decodeText(bytes: Uint8Array): string {
  try {
    return new TextDecoder('utf-8', { fatal: true }).decode(bytes);
  } catch {
    return Array.from(bytes, (byte) => String.fromCharCode(byte)).join('');
  }
}

/** The text of a file on the device, by its address. */
export async function readText(uri: string): Promise<string> {
  const answer = await fetch(uri.startsWith('/') ? `file://${uri}` : uri);
  const text = decodeText(new Uint8Array(await answer.arrayBuffer()));
  if (!answer.ok || WEB_PAGE.test(text)) throw new Error('No text file');
  return text;
}

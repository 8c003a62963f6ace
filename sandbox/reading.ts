import type { AnyRecord } from '../core/types';
import { refuse } from './refusal';

/** A repeated key becomes a list, a bare key null. */
export function readQuery(text: string): AnyRecord {
  const query: AnyRecord = {};
  for (const pair of text.split('&').filter(Boolean)) {
    const [key = '', value] = pair
      .split(/=(.*)/s, 2)
      .map((part) => decodeURIComponent(part.replace(/\+/g, ' ')));
    const read = value ?? null;
    if (!(key in query)) query[key] = read;
    else query[key] = [query[key], read].flat();
  }
  return query;
}

/** A multipart body as a record: texts, and files as blobs. A file wins over a text part of its name. */
export async function readParts(
  raw: Buffer,
  contentType: string,
  open: (file: Uint8Array) => Uint8Array,
): Promise<AnyRecord> {
  const form = await new Response(new Uint8Array(raw), { headers: { 'Content-Type': contentType } })
    .formData()
    .catch(() => refuse(400, 'BAD_REQUEST', 'the multipart body cannot be read'));
  const parts: AnyRecord = {};
  for (const [name, value] of form as unknown as Iterable<[string, string | File]>) {
    if (typeof value === 'string') parts[name] ??= value;
    else {
      const bytes = open(new Uint8Array(await value.arrayBuffer()));
      parts[name] = new File([new Uint8Array(bytes)], value.name, { type: value.type });
    }
  }
  return parts;
}

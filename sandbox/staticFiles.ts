import { readFile } from 'node:fs/promises';
import type { ServerResponse } from 'node:http';
import { extname, join, normalize, sep } from 'node:path';

const TYPES: Record<string, string> = {
  '.css': 'text/css',
  '.html': 'text/html; charset=utf-8',
  '.ico': 'image/x-icon',
  '.jpg': 'image/jpeg',
  '.js': 'text/javascript',
  '.json': 'application/json',
  '.map': 'application/json',
  '.png': 'image/png',
  '.svg': 'image/svg+xml',
  '.ttf': 'font/ttf',
  '.wasm': 'application/wasm',
  '.woff2': 'font/woff2',
};
/** Tells the exported app, which was built for no server in particular, where its platform is. */
const PLATFORM_SCRIPT = '<script>globalThis.KELVO_PLATFORM_URL = location.origin</script>';

/** The single-page app: a path without extension is one of its screens. */
export async function serveStatic(directory: string, path: string, response: ServerResponse): Promise<void> {
  const root = normalize(directory + sep);
  const file = normalize(join(root, extname(path) ? path : 'index.html'));
  const content = file.startsWith(root) ? await readFile(file).catch(() => undefined) : undefined;
  if (!content) {
    response.writeHead(404, { 'Content-Type': 'text/plain' }).end('Not found');
    return;
  }
  const isPage = extname(file) === '.html';
  response.writeHead(200, {
    'Content-Type': TYPES[extname(file)] ?? 'application/octet-stream',
    // Every other file has its content's digest in its name.
    'Cache-Control': isPage ? 'no-cache' : 'public, max-age=31536000, immutable',
  });
  response.end(isPage ? content.toString().replace(/<head[^>]*>/, `$&${PLATFORM_SCRIPT}`) : content);
}

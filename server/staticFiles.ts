import { readFile } from 'node:fs/promises';
import { extname, join, normalize } from 'node:path';
import { fileURLToPath } from 'node:url';

const types: Record<string, string> = {
  '.css': 'text/css',
  '.html': 'text/html; charset=utf-8',
  '.ico': 'image/x-icon',
  '.js': 'text/javascript',
  '.json': 'application/json',
  '.png': 'image/png',
  '.svg': 'image/svg+xml',
  '.ttf': 'font/ttf',
  '.woff2': 'font/woff2',
};

const panelFolder = fileURLToPath(new URL('./panel/', import.meta.url));
const appFolder = fileURLToPath(new URL('../dist/web/', import.meta.url));

/** The page with the phone at "/", the app itself below "/app", and the files of both. */
export async function serveFile(request: Request): Promise<Response> {
  const path = normalize(decodeURIComponent(new URL(request.url).pathname));
  if (path === '/') return fileResponse(join(panelFolder, 'index.html'));
  if (path === '/app' || path.startsWith('/app/'))
    return fileResponse(join(appFolder, 'index.html'));
  if (path.startsWith('/panel/'))
    return fileResponse(join(panelFolder, path.slice('/panel/'.length)));
  return fileResponse(join(appFolder, path));
}

async function fileResponse(file: string): Promise<Response> {
  try {
    const body = await readFile(file);
    // The bundler puts a hash of the content into the name of every file below this folder.
    const lasting = file.includes('/_expo/static/') || file.includes('/assets/');
    return new Response(body, {
      headers: {
        'content-type': types[extname(file)] ?? 'application/octet-stream',
        'cache-control': lasting ? 'public, max-age=31536000, immutable' : 'no-cache',
      },
    });
  } catch {
    return new Response('Not found', { status: 404 });
  }
}

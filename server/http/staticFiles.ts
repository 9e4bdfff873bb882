import { readFile } from 'node:fs/promises';
import { extname, join } from 'node:path';
import { acceptsBrotli, compressBrotli } from './compression.ts';

const types: Record<string, string> = {
  '.css': 'text/css',
  '.html': 'text/html; charset=utf-8',
  '.ico': 'image/x-icon',
  '.js': 'text/javascript',
  '.json': 'application/json',
  '.png': 'image/png',
  '.svg': 'image/svg+xml',
  '.ttf': 'font/ttf',
  '.webp': 'image/webp',
  '.woff2': 'font/woff2',
};

const panelFolder = join(import.meta.dirname, '../panel/');
const fontFolder = join(import.meta.dirname, '../../node_modules/@fontsource/inter/files/');
const appFolder = join(import.meta.dirname, '../../dist/web/');

const pathOf = (request: Request) => decodeURIComponent(new URL(request.url).pathname);

/** The page with the phone and the controls beside it. */
export function servePanel(request: Request): Promise<Response> {
  const path = pathOf(request);
  if (path === '/') return fileResponse(request, panelFolder, 'index.html');
  return path.startsWith('/panel/fonts/')
    ? fileResponse(request, fontFolder, path.slice('/panel/fonts/'.length))
    : fileResponse(request, panelFolder, path.slice('/panel/'.length));
}

/** The built app: `index.html` for every path below "/app", and its assets. */
export function serveApp(request: Request): Promise<Response> {
  const path = pathOf(request);
  const isPage = path === '/app' || path.startsWith('/app/');
  return fileResponse(request, appFolder, isPage ? 'index.html' : path);
}

/** Never invalidated: the name of each of these files contains a hash of its content. */
const compressedFiles = new Map<string, Promise<Uint8Array<ArrayBuffer>>>();

function readCompressed(file: string): Promise<Uint8Array<ArrayBuffer>> {
  const known = compressedFiles.get(file);
  if (known) return known;
  const content = readFile(file).then(async (body) => new Uint8Array(await compressBrotli(body)));
  compressedFiles.set(file, content);
  content.catch(() => compressedFiles.delete(file));
  return content;
}

const notFound = () => new Response('Not found', { status: 404 });

/** `folder` must end with a separator, so that a sibling with the same prefix does not pass. */
async function fileResponse(request: Request, folder: string, path: string): Promise<Response> {
  const file = join(folder, path);
  if (!file.startsWith(folder)) return notFound();
  try {
    // The bundler puts a hash of the content into the name of every file below these folders.
    const isImmutable = file.startsWith(appFolder) && /\/(_expo\/static|assets)\//.test(file);
    const isCompressed = isImmutable && /\.(css|js)$/.test(file) && acceptsBrotli(request);
    return new Response(await (isCompressed ? readCompressed(file) : readFile(file)), {
      headers: {
        'content-type': types[extname(file)] ?? 'application/octet-stream',
        'cache-control': isImmutable ? 'public, max-age=31536000, immutable' : 'no-cache',
        ...(isCompressed && { 'content-encoding': 'br', vary: 'accept-encoding' }),
      },
    });
  } catch {
    return notFound();
  }
}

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

/** Never invalidated: a script's file name contains a hash of its content. */
const compressedScripts = new Map<string, Promise<Uint8Array<ArrayBuffer>>>();

function compressedScript(file: string): Promise<Uint8Array<ArrayBuffer>> {
  const known = compressedScripts.get(file);
  if (known) return known;
  const script = readFile(file).then(async (body) => new Uint8Array(await compressBrotli(body)));
  compressedScripts.set(file, script);
  script.catch(() => compressedScripts.delete(file));
  return script;
}

const notFound = () => new Response('Not found', { status: 404 });

/** `folder` must end with a separator, so that a sibling with the same prefix does not pass. */
async function fileResponse(request: Request, folder: string, path: string): Promise<Response> {
  const file = join(folder, path);
  if (!file.startsWith(folder)) return notFound();
  try {
    // The bundler puts a hash of the content into the name of every file below these folders.
    const isImmutable = file.startsWith(appFolder) && /\/(_expo\/static|assets)\//.test(file);
    const isCompressed = isImmutable && extname(file) === '.js' && acceptsBrotli(request);
    return new Response(await (isCompressed ? compressedScript(file) : readFile(file)), {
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

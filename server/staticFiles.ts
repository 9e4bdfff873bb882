import { readFile } from 'node:fs/promises';
import { basename, extname, join, normalize } from 'node:path';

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

const panelFolder = join(import.meta.dirname, 'panel/');
const fontFolder = join(import.meta.dirname, '../node_modules/@fontsource/inter/files/');
const appFolder = join(import.meta.dirname, '../dist/web/');

/** The path inside the folder that is served; normalised, so that it cannot leave it. */
const pathOf = (request: Request) => normalize(decodeURIComponent(new URL(request.url).pathname));

/** The page with the phone and the controls beside it. */
export function servePanel(request: Request): Promise<Response> {
  const path = pathOf(request);
  if (path === '/') return fileResponse(join(panelFolder, 'index.html'));
  const file = path.slice('/panel/'.length);
  return fileResponse(
    file.startsWith('fonts/') ? join(fontFolder, basename(file)) : join(panelFolder, file),
  );
}

/** The built app: one page for every address below "/app", and the files it asks for. */
export function serveApp(request: Request): Promise<Response> {
  const path = pathOf(request);
  const isPage = path === '/app' || path.startsWith('/app/');
  return fileResponse(join(appFolder, isPage ? 'index.html' : path));
}

async function fileResponse(file: string): Promise<Response> {
  try {
    const body = await readFile(file);
    // The bundler puts a hash of the content into the name of every file below these folders.
    const lasting = file.startsWith(appFolder) && /\/(_expo\/static|assets)\//.test(file);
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

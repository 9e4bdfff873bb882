import { readFile } from 'node:fs/promises';
import { basename, extname, join, normalize } from 'node:path';
import { promisify } from 'node:util';
import { brotliCompress, constants } from 'node:zlib';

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

const panelFolder = join(import.meta.dirname, '../panel/');
const fontFolder = join(import.meta.dirname, '../../node_modules/@fontsource/inter/files/');
const appFolder = join(import.meta.dirname, '../../dist/web/');

/** The path inside the folder that is served; normalised, so that it cannot leave it. */
const pathOf = (request: Request) => normalize(decodeURIComponent(new URL(request.url).pathname));

/** The page with the phone and the controls beside it. */
export function servePanel(request: Request): Promise<Response> {
  const path = pathOf(request);
  if (path === '/') return fileResponse(request, join(panelFolder, 'index.html'));
  const file = path.slice('/panel/'.length);
  return fileResponse(
    request,
    file.startsWith('fonts/') ? join(fontFolder, basename(file)) : join(panelFolder, file),
  );
}

/** The built app: one page for every address below "/app", and the files it asks for. */
export function serveApp(request: Request): Promise<Response> {
  const path = pathOf(request);
  const isPage = path === '/app' || path.startsWith('/app/');
  return fileResponse(request, join(appFolder, isPage ? 'index.html' : path));
}

const compress = promisify(brotliCompress);
const params = { [constants.BROTLI_PARAM_QUALITY]: 6 };

/** The app's scripts as they travel; their names change with their content, so this never ages. */
const compressedScripts = new Map<string, Promise<Uint8Array<ArrayBuffer>>>();

function compressedScript(file: string): Promise<Uint8Array<ArrayBuffer>> {
  const known = compressedScripts.get(file);
  if (known) return known;
  const script = readFile(file).then(
    async (body) => new Uint8Array(await compress(body, { params })),
  );
  compressedScripts.set(file, script);
  script.catch(() => compressedScripts.delete(file));
  return script;
}

async function fileResponse(request: Request, file: string): Promise<Response> {
  try {
    // The bundler puts a hash of the content into the name of every file below these folders.
    const lasting = file.startsWith(appFolder) && /\/(_expo\/static|assets)\//.test(file);
    const isCompressed =
      lasting &&
      extname(file) === '.js' &&
      /\bbr\b/.test(request.headers.get('accept-encoding') ?? '');
    return new Response(await (isCompressed ? compressedScript(file) : readFile(file)), {
      headers: {
        'content-type': types[extname(file)] ?? 'application/octet-stream',
        'cache-control': lasting ? 'public, max-age=31536000, immutable' : 'no-cache',
        ...(isCompressed && { 'content-encoding': 'br', vary: 'accept-encoding' }),
      },
    });
  } catch {
    return new Response('Not found', { status: 404 });
  }
}

import { promisify } from 'node:util';
import { brotliCompress, constants, gzip } from 'node:zlib';

const brotli = promisify(brotliCompress);
const compressGzip = promisify(gzip);

/** Below it, compressing saves no packet. */
const MIN_BYTES = 1024;

const accepts = (request: Request, encoding: string) =>
  (request.headers.get('accept-encoding') ?? '').split(/[\s,;]+/).includes(encoding);

export const acceptsBrotli = (request: Request) => accepts(request, 'br');

/** At the default quality, a catalogue would take seconds. */
export const compressBrotli = (body: Uint8Array, quality = 6) =>
  brotli(body, { params: { [constants.BROTLI_PARAM_QUALITY]: quality } });

/** The response as the client accepts it: browsers take Brotli, Android only gzip. */
export async function compressed(request: Request, response: Response): Promise<Response> {
  const encoding = ['br', 'gzip'].find((name) => accepts(request, name));
  if (!encoding) return response;
  const { status, headers } = response;
  const body = new Uint8Array(await response.arrayBuffer());
  if (body.length < MIN_BYTES) return new Response(body, { status, headers });
  const smaller = await (encoding === 'br' ? compressBrotli(body, 4) : compressGzip(body));
  const sent = new Headers(headers);
  sent.delete('content-length');
  sent.set('content-encoding', encoding);
  sent.set('vary', 'accept-encoding');
  return new Response(new Uint8Array(smaller), { status, headers: sent });
}

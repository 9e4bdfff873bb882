import type { Handler } from './createApp.ts';

const MAX_BODY_BYTES = 1024 * 1024;

/** An Android emulator reaches its host's loopback interface at 10.0.2.2. */
const loopbackNames = new Set(['localhost', '127.0.0.1', '[::1]', '10.0.2.2']);

export const isLoopback = (origin: string) => loopbackNames.has(new URL(origin).hostname);

/**
 * The `Host` check stops DNS rebinding; the `Origin` check stops pages of other sites, including
 * those on another port of this machine. Native apps send no `Origin`.
 */
export function isTrusted(host: string, origin?: string | null, phoneOrigin?: string): boolean {
  const target = URL.parse(`http://${host}`);
  if (target?.host !== host) return false;
  const isKnownHost =
    isLoopback(target.origin) || target.hostname === URL.parse(phoneOrigin ?? '')?.hostname;
  return isKnownHost && (!origin || URL.parse(origin)?.host === host);
}

function isDecodable(pathname: string): boolean {
  try {
    decodeURIComponent(pathname);
    return true;
  } catch {
    return false;
  }
}

/** Undefined for a body over the limit, which is still drained so that the client gets its 413. */
async function readBody(body: AsyncIterable<Uint8Array>): Promise<string | undefined> {
  const chunks: Uint8Array[] = [];
  let size = 0;
  for await (const chunk of body) {
    size += chunk.length;
    if (size <= MAX_BODY_BYTES) chunks.push(chunk);
  }
  return size <= MAX_BODY_BYTES ? Buffer.concat(chunks).toString() : undefined;
}

const refuse = (status: number, reason: string) => new Response(reason, { status });

/** Refuses foreign hosts and origins, malformed URLs and large bodies before any route sees them. */
export function guard(handler: Handler, phoneOrigin?: string): Handler {
  return async (request) => {
    const { method, headers } = request;
    const url = URL.parse(request.url);
    if (!url || url.username || url.password || !isDecodable(url.pathname)) {
      return refuse(400, 'The URL is malformed');
    }
    if (!isTrusted(url.host, headers.get('origin'), phoneOrigin)) {
      return refuse(403, 'Unknown host or origin; for a phone, set TOVU_SERVER_ORIGIN');
    }
    if (method === 'GET' || method === 'HEAD')
      return handler(new Request(url, { method, headers }));
    if (method !== 'POST') {
      return new Response(null, { status: 405, headers: { allow: 'GET, HEAD, POST' } });
    }
    const body = request.body ? await readBody(request.body) : '';
    if (body === undefined) return refuse(413, 'The request body is too large');
    return handler(new Request(url, { method, headers, body }));
  };
}

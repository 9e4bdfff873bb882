import { CompactEncrypt } from 'jose/jwe/compact/encrypt';

const ALGORITHM = { name: 'RSA-OAEP', hash: 'SHA-256' };

function hexToBase64Url(hex: string): string {
  const pairs = (hex.length % 2 ? `0${hex}` : hex).match(/../g) ?? [];
  const bytes = String.fromCharCode(...pairs.map((pair) => Number.parseInt(pair, 16)));
  return btoa(bytes).replaceAll('+', '-').replaceAll('/', '_').replaceAll('=', '');
}

/** One card field as a JWE, in the format of the provider's SDK. */
export async function encryptField(field: object, publicKey: string): Promise<string> {
  const [e, n] = publicKey.split('|').map(hexToBase64Url);
  const key = await crypto.subtle.importKey('jwk', { kty: 'RSA', e, n }, ALGORITHM, false, [
    'encrypt',
  ]);
  const text = JSON.stringify({ ...field, generationtime: new Date().toISOString() });
  return new CompactEncrypt(new TextEncoder().encode(text))
    .setProtectedHeader({ alg: 'RSA-OAEP-256', enc: 'A256GCM' })
    .encrypt(key);
}

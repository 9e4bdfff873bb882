import { type KeyPairKeyObjectResult, generateKeyPairSync } from 'node:crypto';
import { GraphQLError } from 'graphql';
import { compactDecrypt } from 'jose/jwe/compact/decrypt';

let keyPair: KeyPairKeyObjectResult | undefined;

/** One pair for each process, made on first use because that takes a noticeable time. */
const keys = () => (keyPair ??= generateKeyPairSync('rsa', { modulusLength: 2048 }));

/** The public key in the payment provider's format: "exponent|modulus", both hexadecimal. */
export function cardPublicKey(): string {
  const { e = '', n = '' } = keys().publicKey.export({ format: 'jwk' });
  return [e, n].map((part) => Buffer.from(part, 'base64url').toString('hex')).join('|');
}

const formats = {
  number: /^\d{12,19}$/,
  expiryMonth: /^(0[1-9]|1[0-2])$/,
  expiryYear: /^20\d\d$/,
  cvc: /^\d{3,4}$/,
};

/** Throws for clear text, for altered ciphertext and for a value of the wrong format. */
export async function decryptCardField(name: keyof typeof formats, jwe: string): Promise<string> {
  const { plaintext } = await compactDecrypt(jwe, keys().privateKey, {
    keyManagementAlgorithms: ['RSA-OAEP-256'],
  }).catch(() => {
    throw new GraphQLError(`The card's ${name} must be encrypted with the server's key`);
  });
  const value = String(JSON.parse(Buffer.from(plaintext).toString())[name]);
  if (!formats[name].test(value)) throw new GraphQLError(`The card's ${name} is not valid`);
  return value;
}

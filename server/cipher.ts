import { createCipheriv, createDecipheriv, createHash } from 'node:crypto';

// The same encryption as in src/services/server/cipher.ts, but with Node's faster functions, because the server handles
// all players.
const CIPHER = 'aes-256-ecb';

export function encipher(value: unknown, key: string): string {
  const cipher = createCipheriv(CIPHER, key, null);
  return cipher.update(JSON.stringify(value), 'utf8', 'base64url') + cipher.final('base64url');
}

/** Throws if the text wasn't encrypted with this key. */
export function decipher(text: string, key: string): unknown {
  const cipher = createDecipheriv(CIPHER, key, null);
  return JSON.parse(cipher.update(text, 'base64url', 'utf8') + cipher.final('utf8'));
}

/** Signs a request, which proves that the sender has the key. */
export const signature = (data: string, ts: number | string, key: string): string => createHash('md5').update(`${data}${ts}${key}`).digest('hex');

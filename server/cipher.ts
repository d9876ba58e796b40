import { createCipheriv, createDecipheriv, createHash } from 'node:crypto';

// What the game does with its cipher (src/services/server/cipher.ts), here by the machine's own means: the server does it
// for everybody at once.
const CIPHER = 'aes-256-ecb';

export function encipher(value: unknown, key: string): string {
  const cipher = createCipheriv(CIPHER, key, null);
  return cipher.update(JSON.stringify(value), 'utf8', 'base64url') + cipher.final('base64url');
}

/** Throws when the text wasn't written with this key. */
export function decipher(text: string, key: string): unknown {
  const cipher = createDecipheriv(CIPHER, key, null);
  return JSON.parse(cipher.update(text, 'base64url', 'utf8') + cipher.final('utf8'));
}

/** Proves that a request comes from somebody who has the key. */
export const signature = (data: string, ts: number | string, key: string): string => createHash('md5').update(`${data}${ts}${key}`).digest('hex');

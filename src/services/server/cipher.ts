import { ecb } from '@noble/ciphers/aes.js';
import { md5 } from '@noble/hashes/legacy.js';
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';
import { base64urlnopad } from '@scure/base';

// The encryption that game and server share: AES-256 in ECB mode with PKCS#7 padding, written as Base64url.

/** Some tools write this and eight bytes of salt before the encrypted text. Both are skipped. */
const SALTED = 'Salted__';

export function encipher(value: unknown, key: string): string {
  return base64urlnopad.encode(ecb(utf8ToBytes(key)).encrypt(utf8ToBytes(JSON.stringify(value))));
}

/** Throws if the text wasn't encrypted with this key. */
export function decipher<T = unknown>(text: string, key: string): T {
  const bytes = base64urlnopad.decode(text);
  const hasSalt = String.fromCharCode(...bytes.subarray(0, SALTED.length)) === SALTED;
  const plain = ecb(utf8ToBytes(key)).decrypt(hasSalt ? bytes.subarray(2 * SALTED.length) : bytes);
  return JSON.parse(new TextDecoder('utf-8', { fatal: true }).decode(plain)) as T;
}

export function digest(text: string): string {
  return bytesToHex(md5(utf8ToBytes(text)));
}

/** Signs a request, which proves that the sender has the key. */
export function signature(data: string, ts: number | string, key: string): string {
  return digest(`${data}${ts}${key}`);
}

import { decipher, digest, encipher } from './cipher.ts';
import { serverSettings } from './settings.ts';

const key = (): string => serverSettings()?.secretKey ?? '';

/** Encrypts and decrypts with this deployment's key. */
export class AesUtil {
  static aes(value: unknown): string {
    return encipher(value, key());
  }

  /** Throws if the text wasn't encrypted with this key. */
  static decode<T = unknown>(text: string): T {
    return decipher<T>(text, key());
  }

  static getMD5(text: string): string {
    return digest(text);
  }
}

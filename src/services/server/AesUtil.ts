import { decipher, digest, encipher } from './cipher.ts';
import { serverSettings } from './settings.ts';

const key = (): string => serverSettings()?.secretKey ?? '';

/** The cipher with this deployment's key. */
export class AesUtil {
  static aes(value: unknown): string {
    return encipher(value, key());
  }

  /** Throws when the text wasn't written with this key. */
  static decode<T = unknown>(text: string): T {
    return decipher<T>(text, key());
  }

  static getMD5(text: string): string {
    return digest(text);
  }
}

import { loader } from '../../assets/Loader.ts';
import { PlainSounds } from './PlainSounds.ts';

type Decode = (bytes: ArrayBuffer, done: (buffer: AudioBuffer) => void, fail: (error: unknown) => void) => void;

/**
 * Decodes a loaded sound. Hosts use callbacks instead of promises. Those that can only play whole files just get the
 * file's path.
 */
export function decodeSound(context: AudioContext, url: string): Promise<AudioBuffer> {
  if (context instanceof PlainSounds) return Promise.resolve({ src: loader.formatUrl(url) } as unknown as AudioBuffer);
  return new Promise((done, fail) => (context.decodeAudioData as Decode).call(context, loader.getRes<ArrayBuffer>(url)!.slice(0), done, fail));
}

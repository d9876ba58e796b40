import { loader } from '../assets/Loader.ts';

/** Decodes a sound that has already been loaded. */
export function decodeSound(context: AudioContext, url: string): Promise<AudioBuffer> {
  // Decoding empties the buffer that it gets, so it needs a copy.
  return context.decodeAudioData(loader.getRes<ArrayBuffer>(url)!.slice(0));
}

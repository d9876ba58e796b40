import { loader } from '../assets/Loader.ts';

/** A sound that has been loaded, ready to be played. */
export function decodeSound(context: AudioContext, url: string): Promise<AudioBuffer> {
  // Decoding takes the bytes away from their owner, so it gets a copy.
  return context.decodeAudioData(loader.getRes<ArrayBuffer>(url)!.slice(0));
}

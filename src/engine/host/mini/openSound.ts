import { runtime } from './findRuntime.ts';
import { PlainSounds } from './PlainSounds.ts';
import { asInBrowsers } from './webSounds.ts';

/** Where the host mixes sounds, the game does as in browsers. */
export function openSound(): AudioContext {
  const context = runtime.createWebAudioContext?.();
  return context ? asInBrowsers(context) : (new PlainSounds() as unknown as AudioContext);
}

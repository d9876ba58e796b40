import { runtime } from './findRuntime.ts';
import { PlainSounds } from './PlainSounds.ts';
import { asInBrowsers } from './webSounds.ts';

/** Uses the host's Web Audio if it has one. Otherwise sounds are played as plain files. */
export function openSound(): AudioContext {
  const context = runtime.createWebAudioContext?.();
  return context ? asInBrowsers(context) : (new PlainSounds() as unknown as AudioContext);
}

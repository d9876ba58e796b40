import { timer } from './timer.ts';

/**
 * Resolves after so much game time. Clearing the owner's timers cancels it: it then stays pending for ever, and so
 * does all that was to follow. That is how matches and cutscenes are ended.
 */
export function timeOnce(ms: number, owner: object): Promise<void>;
export function timeOnce<T>(ms: number, owner: object, value: T): Promise<T>;
export function timeOnce<T>(ms: number, owner: object, value?: T): Promise<T | undefined> {
  return new Promise(resolve => timer.once(ms, owner, resolve, [value], false));
}

/** As `timeOnce`, counted in frames. */
export function frameOnce(frames: number, owner: object): Promise<void>;
export function frameOnce<T>(frames: number, owner: object, value: T): Promise<T>;
export function frameOnce<T>(frames: number, owner: object, value?: T): Promise<T | undefined> {
  return new Promise(resolve => timer.frameOnce(frames, owner, resolve, [value], false));
}

import { timer } from './timer.ts';

/**
 * Resolves after this much game time. If the owner's timers are cleared, it never resolves, so the code after the `await`
 * never runs. That's how matches and cutscenes are stopped.
 */
export function timeOnce(ms: number, owner: object): Promise<void>;
export function timeOnce<T>(ms: number, owner: object, value: T): Promise<T>;
export function timeOnce<T>(ms: number, owner: object, value?: T): Promise<T | undefined> {
  return new Promise(resolve => timer.once(ms, owner, resolve, [value]));
}

/** Like `timeOnce`, but counts frames. */
export function frameOnce(frames: number, owner: object): Promise<void>;
export function frameOnce<T>(frames: number, owner: object, value: T): Promise<T>;
export function frameOnce<T>(frames: number, owner: object, value?: T): Promise<T | undefined> {
  return new Promise(resolve => timer.frameOnce(frames, owner, resolve, [value]));
}

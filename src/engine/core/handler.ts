/**
 * A function that is called with its owner as `this`. Timers, events and tweens store both, so that everything that
 * belongs to an owner can be removed at once.
 */
// `any`, because different callers pass different arguments.
// eslint-disable-next-line @typescript-eslint/no-explicit-any
export type Handler = (this: any, ...args: any[]) => void;

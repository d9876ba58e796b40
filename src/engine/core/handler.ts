/**
 * A function that is called on its owner. Timers, events and tweens keep the pair, so that all that belongs to an
 * owner can be taken back at once.
 */
// Handlers take whatever their caller passes; the pair (owner, handler) is the contract, not the arguments.
// eslint-disable-next-line @typescript-eslint/no-explicit-any
export type Handler = (this: any, ...args: any[]) => void;

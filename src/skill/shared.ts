import type { Constructor } from '../engine/core/classes.ts';

/** Several rows differ only in their numbers. */
export function shared<T>(cls: Constructor<T>, ...ids: readonly number[]): Record<number, Constructor<T>> {
  return Object.fromEntries(ids.map(id => [id, cls]));
}

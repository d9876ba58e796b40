/** Gives several ids the same value, because their rows differ only in their numbers. */
export function shared<T>(value: T, ...ids: readonly number[]): Record<number, T> {
  return Object.fromEntries(ids.map(id => [id, value]));
}

/** After this many milliseconds the two possible units can be told apart. */
const SURE_MS = 10;

/**
 * Returns a function that tells the milliseconds since the start. It uses the host's precise counter, if there is one. Hosts
 * count in microseconds or in milliseconds, and only a comparison with the date shows which.
 */
export function countMs(counter: { now(): number } | undefined, startedAt: number): () => number {
  const first = counter?.now() ?? 0;
  let perMs = 0;
  return () => {
    if (!counter) return Date.now() - startedAt;
    const counted = counter.now() - first;
    if (perMs > 0) return counted / perMs;
    const ms = Date.now() - startedAt;
    if (ms >= SURE_MS) perMs = counted > 100 * ms ? 1000 : 1;
    return ms;
  };
}

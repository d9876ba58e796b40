import { runtime } from './findRuntime.ts';

/** Enough for several ids. */
const POOL_BYTES = 1024;

let pool = new Uint32Array();
runtime.getUserCryptoManager?.().getRandomValues({ length: POOL_BYTES, success: ({ randomValues }) => (pool = new Uint32Array(randomValues)) });

/**
 * Hosts only offer secure random numbers asynchronously, and some don't have any. So a number from the pool, as long as there
 * is one, is mixed with one from `Math.random`, which hosts seed themselves.
 */
export function secureRandom(): number {
  const drawn = pool[pool.length - 1] ?? 0;
  pool = pool.subarray(0, -1);
  return ((drawn ^ (Math.random() * 2 ** 32)) >>> 0) / 2 ** 32;
}

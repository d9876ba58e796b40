/** A random number from 0 (included) to 1 (not included) that can't be predicted. */
export function secureRandom(): number {
  return crypto.getRandomValues(new Uint32Array(1))[0]! / 2 ** 32;
}

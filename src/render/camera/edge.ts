/**
 * Finds the value between `out` and `inside` from which on `isIn` is true. At `inside` it must be true. Each step halves
 * the error.
 */
export function edge(out: number, inside: number, steps: number, isIn: (value: number) => boolean): number {
  for (let i = 0; i < steps; i++) {
    const middle = (out + inside) / 2;
    if (isIn(middle)) inside = middle;
    else out = middle;
  }
  return inside;
}

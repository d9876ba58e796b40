const STEPS = 6;

/** Finds the smallest value between `out` and `inside` at which `isIn` is true. At `inside` it must be. */
export function edge(out: number, inside: number, isIn: (value: number) => boolean): number {
  for (let i = 0; i < STEPS; i++) {
    const middle = (out + inside) / 2;
    if (isIn(middle)) inside = middle;
    else out = middle;
  }
  return inside;
}

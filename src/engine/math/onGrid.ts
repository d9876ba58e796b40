/**
 * Rounds to multiples of 1 / `steps`. JavaScript engines differ in the last digits of trigonometric functions. Figures'
 * rotations are rounded like this, so that a match with the same seed goes the same way everywhere.
 */
export const onGrid = (value: number, steps: number): number => Math.round(value * steps) / steps;

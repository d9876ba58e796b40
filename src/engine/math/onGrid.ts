/**
 * The nearest of so many steps to 1. Sines and arcs differ in their last digits from one JavaScript engine to the next.
 * How figures are turned is put on such a grid, so that a match goes the same way in all of them.
 */
export const onGrid = (value: number, steps: number): number => Math.round(value * steps) / steps;

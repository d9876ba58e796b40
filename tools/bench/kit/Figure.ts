/**
 * One figure of the report: what was measured, and what it must keep to. Times of the clock have no limit, for a busy
 * machine would break it: they are held by their ratio to a yardstick that was measured in turns with them.
 */
export interface Figure {
  what: string;
  value: number;
  unit: string;
  atMost?: number;
  atLeast?: number;
}

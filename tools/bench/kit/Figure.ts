/**
 * A number in the report, with its limits. Absolute times have none, because a busy machine would break them. Instead they are
 * compared with a yardstick that was measured in turns with them, and the ratio has a limit.
 */
export interface Figure {
  what: string;
  value: number;
  unit: string;
  atMost?: number;
  atLeast?: number;
}

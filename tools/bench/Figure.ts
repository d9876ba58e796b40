/** One figure of the report: what was measured, and what it must keep to. */
export interface Figure {
  what: string;
  value: number;
  unit: string;
  atMost?: number;
  atLeast?: number;
}

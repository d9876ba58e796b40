/** Whether a moment is between these two times. With a `period`, it comes again and again. */
export function isPassed(moment: number, from: number, to: number, period = 0): boolean {
  const rounds = period > 0 ? Math.max(0, Math.ceil((from - moment) / period)) : 0;
  const next = moment + rounds * period;
  return next >= from && next < to;
}

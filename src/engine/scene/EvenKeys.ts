/** Keyframes with linear interpolation. Figures read hundreds of them per frame, so nothing is allocated. */
export class EvenKeys {
  private readonly now: Float64Array;
  /** The index of the last result. The next one is usually close to it. */
  private at = 0;

  constructor(
    private readonly times: ArrayLike<number>,
    /** `size` numbers for each time. */
    private readonly values: ArrayLike<number>,
    size: number,
    private readonly isRotation = false,
  ) {
    this.now = new Float64Array(size);
  }

  evaluate(time: number): Float64Array {
    const { times, values, now } = this;
    const size = now.length;
    const last = times.length - 1;
    let { at } = this;
    if (times[at]! > time) at = 0;
    while (at < last && times[at + 1]! <= time) at++;
    this.at = at;
    const from = at * size;
    const to = at < last ? from + size : from;
    const share = at < last ? Math.max(0, (time - times[at]!) / (times[at + 1]! - times[at]!)) : 0;
    // A quaternion and its negative are the same rotation. Choose the one that gives the shorter way.
    let product = 0;
    if (this.isRotation) for (let i = 0; i < size; i++) product += values[from + i]! * values[to + i]!;
    const sign = product < 0 ? -1 : 1;
    for (let i = 0; i < size; i++) now[i] = values[from + i]! * (1 - share) + values[to + i]! * sign * share;
    return now;
  }
}

type Piece = readonly [from: number, to: number];

/** The part of the ring in which a strike is perfect. The start can be below 0, and the end above 360. */
export class PerfectZone {
  private readonly pieces: readonly Piece[];

  constructor(
    readonly start: number,
    readonly end: number,
  ) {
    this.pieces = getRealPerfectArea(start, end);
  }

  /** Whether this angle is in the zone, edges included. */
  holds(angle: number): boolean {
    return this.pieces.some(([from, to]) => angle >= from && angle <= to);
  }
}

/** The zone as pieces between 0 and 360 degrees. */
export function getRealPerfectArea(start: number, end: number): Piece[] {
  const pieces: Piece[] = [];
  if (start < 0) pieces.push([start + 360, 360]);
  if (end > 360) pieces.push([0, end - 360]);
  pieces.push([Math.max(start, 0), Math.min(end, 360)]);
  return pieces;
}

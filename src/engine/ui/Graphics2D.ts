export interface Fill {
  fill?: string | null;
  line?: string | null;
  lineWidth?: number;
}

export type Shape =
  | ({ kind: 'rect'; x: number; y: number; width: number; height: number } & Fill)
  | ({ kind: 'circle'; x: number; y: number; radius: number } & Fill)
  | ({ kind: 'pie'; x: number; y: number; radius: number; start: number; end: number } & Fill)
  | ({ kind: 'poly'; x: number; y: number; points: readonly number[] } & Fill)
  | { kind: 'line'; x1: number; y1: number; x2: number; y2: number; color: string; lineWidth: number };

/**
 * Shapes that are drawn on a node, below its children. Colours are `#rgb`, `#rrggbb` or `#rrggbbaa`. Angles are in
 * degrees, clockwise from the right.
 */
export class Graphics2D {
  readonly shapes: Shape[] = [];

  constructor(private readonly changed: () => void) {}

  clear(): this {
    if (this.shapes.length === 0) return this;
    this.shapes.length = 0;
    this.changed();
    return this;
  }

  drawRect(x: number, y: number, width: number, height: number, fill?: string | null, line?: string | null, lineWidth = 1): this {
    return this.add({ kind: 'rect', x, y, width, height, fill, line, lineWidth });
  }

  drawCircle(x: number, y: number, radius: number, fill?: string | null, line?: string | null, lineWidth = 1): this {
    return this.add({ kind: 'circle', x, y, radius, fill, line, lineWidth });
  }

  /** Draws a sector, clockwise from `start` to `end`. A full turn or equal angles give the whole disc. */
  drawPie(x: number, y: number, radius: number, start: number, end: number, fill?: string | null, line?: string | null, lineWidth = 1): this {
    return this.add({ kind: 'pie', x, y, radius, start, end, fill, line, lineWidth });
  }

  /** `points` is a list x, y, x, y …, relative to (x, y). */
  drawPoly(x: number, y: number, points: readonly number[], fill?: string | null, line?: string | null, lineWidth = 1): this {
    return this.add({ kind: 'poly', x, y, points, fill, line, lineWidth });
  }

  drawLine(x1: number, y1: number, x2: number, y2: number, color: string, lineWidth = 1): this {
    return this.add({ kind: 'line', x1, y1, x2, y2, color, lineWidth });
  }

  private add(shape: Shape): this {
    this.shapes.push(shape);
    this.changed();
    return this;
  }
}

/** A pie's sweep in degrees, above 0 and at most 360. */
export function pieSweep(start: number, end: number): number {
  if (Math.abs(end - start) >= 360) return 360;
  return (((end - start) % 360) + 360) % 360 || 360;
}

import { ShapeNode } from './ShapeNode.ts';

const FEWEST_NUMBERS = 6;

/** A polygon. */
export class Poly extends ShapeNode {
  private $corners: readonly number[] = [];

  /** The corners as "x,y,x,y …", relative to the node's origin. */
  get points(): string {
    return this.$corners.join(',');
  }
  set points(value: string) {
    this.$corners = value.split(',').map(Number);
    this.draw();
  }

  protected override draw(): void {
    this.graphics.clear();
    if (this.$corners.length >= FEWEST_NUMBERS) this.graphics.drawPoly(0, 0, this.$corners, this.fillColor, this.edgeIfSeen, this.lineWidth);
  }
}

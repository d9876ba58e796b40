import { ShapeNode } from './ShapeNode.ts';

const FEWEST_NUMBERS = 6;

/** A closed shape with straight sides. */
export class Poly extends ShapeNode {
  #corners: readonly number[] = [];

  /** "x,y,x,y …", from the node's own point. */
  get points(): string {
    return this.#corners.join(',');
  }
  set points(value: string) {
    this.#corners = value.split(',').map(Number);
    this.draw();
  }

  protected override draw(): void {
    this.graphics.clear();
    if (this.#corners.length >= FEWEST_NUMBERS) this.graphics.drawPoly(0, 0, this.#corners, this.fillColor, this.edgeIfSeen, this.lineWidth);
  }
}

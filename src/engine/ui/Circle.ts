import { ShapeNode } from './ShapeNode.ts';

/** A disc or a ring around the node's origin. */
export class Circle extends ShapeNode {
  private $radius = 0;

  get radius(): number {
    return this.$radius;
  }
  set radius(value: number) {
    this.$radius = value;
    this.draw();
  }

  protected override draw(): void {
    this.graphics.clear().drawCircle(0, 0, this.$radius, this.fillColor, this.edgeIfSeen, this.lineWidth);
  }
}

import { ShapeNode } from './ShapeNode.ts';

/** A disc or a ring around the node's origin. */
export class Circle extends ShapeNode {
  private $reach = 0;

  get radius(): number {
    return this.$reach;
  }
  set radius(value: number) {
    this.$reach = value;
    this.draw();
  }

  protected override draw(): void {
    this.graphics.clear().drawCircle(0, 0, this.$reach, this.fillColor, this.edgeIfSeen, this.lineWidth);
  }
}

import { Node2D } from './Node2D.ts';

/** The base class of nodes that draw a single shape. */
export abstract class ShapeNode extends Node2D {
  private $edge = 0;
  private $edgeColor: string | null = null;
  private $inside: string | null = null;

  get lineWidth(): number {
    return this.$edge;
  }
  set lineWidth(value: number) {
    this.$edge = value;
    this.draw();
  }

  get lineColor(): string | null {
    return this.$edgeColor;
  }
  set lineColor(value: string | null) {
    this.$edgeColor = value;
    this.draw();
  }

  get fillColor(): string | null {
    return this.$inside;
  }
  set fillColor(value: string | null) {
    this.$inside = value;
    this.draw();
  }

  protected get edgeIfSeen(): string | null {
    return this.$edge > 0 ? this.$edgeColor : null;
  }

  protected abstract draw(): void;
}

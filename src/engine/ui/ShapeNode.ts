import { Node2D } from './Node2D.ts';

/** The base class of nodes that draw a single shape. */
export abstract class ShapeNode extends Node2D {
  private $lineWidth = 0;
  private $lineColor: string | null = null;
  private $fillColor: string | null = null;

  get lineWidth(): number {
    return this.$lineWidth;
  }
  set lineWidth(value: number) {
    this.$lineWidth = value;
    this.draw();
  }

  get lineColor(): string | null {
    return this.$lineColor;
  }
  set lineColor(value: string | null) {
    this.$lineColor = value;
    this.draw();
  }

  get fillColor(): string | null {
    return this.$fillColor;
  }
  set fillColor(value: string | null) {
    this.$fillColor = value;
    this.draw();
  }

  protected get edgeIfSeen(): string | null {
    return this.$lineWidth > 0 ? this.$lineColor : null;
  }

  protected abstract draw(): void;
}

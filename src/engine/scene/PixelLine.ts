import type { Color } from '../math/Color.ts';
import type { Vector3 } from '../math/Vector3.ts';
import { LineDrawing } from './LineDrawing.ts';
import { Node3D } from './Node3D.ts';

/** Thin coloured lines for developers, in the node's own space. */
export class PixelLine extends Node3D {
  private readonly drawing: LineDrawing;

  constructor(
    /** Further lines than these are left out. */
    readonly maxLineCount: number,
    name = 'PixelLine',
  ) {
    super(name);
    this.drawing = this.addComponent(LineDrawing);
  }

  get lineCount(): number {
    return this.drawing.ends.length / 6;
  }

  addLine(from: Vector3, to: Vector3, fromColor: Readonly<Color>, toColor: Readonly<Color> = fromColor): void {
    if (this.lineCount >= this.maxLineCount) return;
    this.drawing.add(from, fromColor);
    this.drawing.add(to, toColor);
  }

  clear(): void {
    this.drawing.clear();
  }
}

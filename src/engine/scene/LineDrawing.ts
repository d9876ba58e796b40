import { BufferGeometry, Float32BufferAttribute, LineBasicMaterial, LineSegments } from 'three';
import type { Color } from '../math/Color.ts';
import type { Vector3 } from '../math/Vector3.ts';
import { Drawable } from './Drawable.ts';

/** Draws the lines of a `PixelLine`. */
export class LineDrawing extends Drawable {
  /** x, y and z of both ends of each line. */
  readonly ends: number[] = [];
  private readonly colors: number[] = [];
  private lines: LineSegments | undefined;
  private hasChanged = true;

  add(point: Vector3, { r, g, b }: Readonly<Color>): void {
    this.ends.push(point.x, point.y, point.z);
    this.colors.push(r, g, b);
    this.hasChanged = true;
  }

  clear(): void {
    this.ends.length = 0;
    this.colors.length = 0;
    this.hasChanged = true;
  }

  override prepare(): void {
    this.owner.transform.refresh();
    if (!this.hasChanged) return;
    this.hasChanged = false;
    this.takeOff();
    if (this.ends.length === 0) return;
    const geometry = new BufferGeometry();
    geometry.setAttribute('position', new Float32BufferAttribute(this.ends, 3));
    geometry.setAttribute('color', new Float32BufferAttribute(this.colors, 3));
    this.lines = new LineSegments(geometry, new LineBasicMaterial({ vertexColors: true, toneMapped: false, fog: false }));
    this.lines.frustumCulled = false;
    this.lines.matrixWorld = this.owner.transform.matrixWorld;
    this.scene!.drawn.add(this.lines);
  }

  override onDisable(): void {
    super.onDisable();
    this.takeOff();
    this.hasChanged = true;
  }

  private takeOff(): void {
    if (!this.lines) return;
    this.lines.removeFromParent();
    this.lines.geometry.dispose();
    (this.lines.material as LineBasicMaterial).dispose();
    this.lines = undefined;
  }
}

import type { Texture } from '../assets/Texture.ts';
import { Color } from '../math/Color.ts';
import { Drawable } from './Drawable.ts';
import type { Node3D } from './Node3D.ts';

/** A ribbon that follows its node while it moves. */
export class Trail extends Drawable {
  picture: Texture | null = null;
  /** How long a piece of it stays. */
  seconds = 0.5;
  width = 0.1;
  color = new Color();

  override copyFrom(source: this, nodeOf: (node: Node3D) => Node3D): void {
    super.copyFrom(source, nodeOf);
    this.picture = source.picture;
    this.seconds = source.seconds;
    this.width = source.width;
    this.color = source.color.clone();
  }

  prepare(): void {}
}

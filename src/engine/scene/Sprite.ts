import type { Texture } from '../assets/Texture.ts';
import { Color } from '../math/Color.ts';
import { Drawable } from './Drawable.ts';
import type { Node3D } from './Node3D.ts';
import type { SpriteRecord, Vec3 } from './PrefabRecord.ts';

/** A flat picture in the world, or many of a kind. */
export class Sprite extends Drawable {
  picture: Texture | null = null;
  width = 1;
  height = 1;
  color = new Color();
  isAdded = true;
  facing: NonNullable<SpriteRecord['facing']> = 'camera';
  flicker = 0;
  /** Where each of them stands, in the node's space. */
  places: readonly Vec3[] = [[0, 0, 0]];

  override copyFrom(source: this, nodeOf: (node: Node3D) => Node3D): void {
    super.copyFrom(source, nodeOf);
    this.picture = source.picture;
    this.width = source.width;
    this.height = source.height;
    this.color = source.color.clone();
    this.isAdded = source.isAdded;
    this.facing = source.facing;
    this.flicker = source.flicker;
    this.places = source.places;
  }

  prepare(): void {}
}

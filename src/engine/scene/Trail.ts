import type { Texture } from '../assets/Texture.ts';
import { Color } from '../math/Color.ts';
import { Vector3 } from '../math/Vector3.ts';
import { graphicsTexture, WHITE } from '../materials/graphicsTexture.ts';
import { Drawable } from './Drawable.ts';
import type { Node3D } from './Node3D.ts';
import type { View } from './View.ts';

/** The ribbon gets a new piece after so many metres, and has no more than so many. */
const PIECE = 0.06;
const MOST_PIECES = 48;

const middle = new Vector3();
const along = new Vector3();
const across = new Vector3();

/** A ribbon that follows its node while it moves. */
export class Trail extends Drawable {
  picture: Texture | null = null;
  /** How long a piece of it stays. */
  seconds = 0.5;
  width = 0.1;
  color = new Color();
  /** Where the node was, the oldest place first. */
  private readonly places: { at: Vector3; time: number }[] = [];

  override onEnable(): void {
    super.onEnable();
    this.places.length = 0;
  }

  override copyFrom(source: this, nodeOf: (node: Node3D) => Node3D): void {
    super.copyFrom(source, nodeOf);
    this.picture = source.picture;
    this.seconds = source.seconds;
    this.width = source.width;
    this.color = source.color.clone();
  }

  override prepare(view: View): void {
    const { places } = this;
    this.follow(view.time);
    const batch = view.quads.batch(this.picture ? graphicsTexture(this.picture) : WHITE, true);
    for (let i = 1; i < places.length; i++) {
      const [from, to] = [places[i - 1]!, places[i]!];
      const freshness = 1 - (view.time - to.time) / this.seconds;
      along.subVectors(to.at, from.at).multiplyScalar(0.5);
      middle.copy(from.at).add(along);
      across.crossVectors(along, view.forward).setLength((this.width / 2) * freshness);
      // The picture lies across the ribbon, and begins at its tail.
      batch.add(middle, across, along, this.color, freshness * this.tint.w, 0, 1 - i / places.length, 1, 1 / places.length);
    }
  }

  private follow(time: number): void {
    const { places } = this;
    const { position } = this.owner.transform;
    while (places.length > 0 && (time - places[0]!.time > this.seconds || places.length > MOST_PIECES)) places.shift();
    const last = places.at(-1);
    if (last && last.at.distanceTo(position) < PIECE) return;
    places.push({ at: position.clone(), time });
  }
}

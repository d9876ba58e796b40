import type { Texture } from '../assets/Texture.ts';
import { Drawable } from '../scene/Drawable.ts';
import type { Node3D } from '../scene/Node3D.ts';
import type { ParticleRecord } from '../scene/PrefabRecord.ts';

/** Sparks, smoke, dust. It starts anew each time its node is switched on, and costs nothing while it is off. */
export class ParticleSystem extends Drawable {
  picture: Texture | null = null;
  /** Seconds before the first particle. */
  startDelay = 0;
  /** Seconds during which particles are born. */
  duration = 1;
  settings: ParticleRecord | null = null;

  override copyFrom(source: this, nodeOf: (node: Node3D) => Node3D): void {
    super.copyFrom(source, nodeOf);
    this.picture = source.picture;
    this.startDelay = source.startDelay;
    this.duration = source.duration;
    this.settings = source.settings;
  }

  prepare(): void {}
}

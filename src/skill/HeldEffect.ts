import { Vector3 } from '../engine/math/Vector3.ts';
import type { Node3D } from '../engine/scene/Node3D.ts';
import { timer } from '../engine/time/timer.ts';
import type { Scenery } from '../world/state/Scenery.ts';

interface HowWorn {
  /** The world position at which the effect starts. By default, the wearer's feet. */
  at?: Vector3;
  above?: number;
  /** The duration. Without it, the effect stays until `end` is called. */
  ms?: number;
}

const place = new Vector3();

/** An effect attached to a figure. It goes back to its pool once: when its time is up, or when its owner ends it. */
export class HeldEffect {
  private effect: Node3D | undefined;
  private map!: Scenery;
  private wearer!: Node3D;

  /** Ends the last effect and attaches a new one. `name` is empty in rows without an effect. */
  hang(map: Scenery, name: string, wearer: Node3D, { at, above = 0, ms }: HowWorn = {}): void {
    this.end();
    this.map = map;
    this.wearer = wearer;
    place.copy(at ?? wearer.transform.position).y += above;
    this.effect = map.showEffectInRootByName(name, place, wearer);
    if (ms !== undefined) timer.once(ms, this, this.end);
  }

  end(): void {
    timer.clearAll(this);
    // When the wearer has left the match, its effects are back in the pool already.
    if (this.effect && this.effect.parent === this.wearer) this.map.recoverEffect(this.effect);
    this.effect = undefined;
  }
}

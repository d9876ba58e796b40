import { Vector3 } from '../engine/math/Vector3.ts';
import type { Node3D } from '../engine/scene/Node3D.ts';
import { timer } from '../engine/time/timer.ts';
import { prefabUrl } from '../services/config/resourcePaths.ts';
import type { Scenery } from '../world/state/Scenery.ts';

const place = new Vector3();

/** An effect that somebody wears. It goes back to its pool once: when its time is up, or when its owner is done with it. */
export class HeldEffect {
  private effect: Node3D | undefined;
  private map!: Scenery;

  /** Rows without an effect name none. `ms` without a number: until its owner ends it. */
  hang(map: Scenery, name: string, wearer: Node3D, above = 0, ms?: number): void {
    this.end();
    if (!name) return;
    this.map = map;
    place.copy(wearer.transform.position).y += above;
    this.effect = map.showEffectInRootByName(name, prefabUrl(name), place, wearer, 0, wearer.transform.rotationEuler, false);
    if (ms !== undefined) timer.once(ms, this, this.end);
  }

  end(): void {
    timer.clearAll(this);
    if (this.effect) this.map.recoverEffect(this.effect);
    this.effect = undefined;
  }
}

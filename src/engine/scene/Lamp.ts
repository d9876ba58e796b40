import { Color } from '../math/Color.ts';
import { Vector3 } from '../math/Vector3.ts';
import { Component } from './Component.ts';
import { InScene } from './InScene.ts';
import { LIGHT_SIDES } from './lightSides.ts';
import type { Node3D } from './Node3D.ts';
import type { SceneHost } from './SceneHost.ts';

/** Height of a figure's chest, at which its light is measured. */
const CHEST = 1;
const REACH_ROUND = 0.25;
const way = new Vector3();

/** A light that can be switched on and off, such as the full grail's. It only lights figures; the scenery keeps its baked light. */
export class Lamp extends Component {
  color = new Color(1, 1, 1);
  reach = 6;

  override onEnable(): void {
    lamps.join(this.scene!, this);
    version++;
  }

  override onDisable(): void {
    lamps.leave(this.scene!, this);
    version++;
  }

  override copyFrom(source: this, _nodeOf: (node: Node3D) => Node3D): void {
    this.color = source.color.clone();
    this.reach = source.reach;
  }
}

const lamps = new InScene<Lamp>();
let version = 0;

/** Changes whenever a lamp goes on or off. */
export const lampVersion = (): number => version;

export function addLamps(scene: SceneHost, place: Vector3, out: readonly Vector3[]): void {
  for (const { owner, color, reach } of lamps.of(scene)) {
    way.copy(owner.transform.position).sub(place);
    way.y -= CHEST;
    const distance = way.length();
    if (distance >= reach) continue;
    way.multiplyScalar(1 / Math.max(distance, 0.1));
    const strength = (1 - distance / reach) ** 2;
    out.forEach((side, i) => {
      const share = strength * Math.max(0, (LIGHT_SIDES[i]!.dot(way) + REACH_ROUND) / (1 + REACH_ROUND));
      side.set(side.x + color.r * share, side.y + color.g * share, side.z + color.b * share);
    });
  }
}

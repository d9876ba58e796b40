import type { Vector3 } from '../../engine/math/Vector3.ts';
import type { BaseRoleEntity } from '../../world/entity/BaseRoleEntity.ts';
import { BuffId } from '../../world/skill/BuffId.ts';
import type { LeftThing } from './LeftThings.ts';
import { Missiles } from './Missiles.ts';

const HIGHEST = 0.5;

/** Red rain that rolls over the floor and through walls. It hits each hider once. */
export class Trap206Mgr extends Missiles {
  static readonly instance = new Trap206Mgr();
  protected override readonly interval = 4;
  protected override readonly passesWalls = true;
  protected override readonly mark = BuffId.SlowedByRain;

  protected override touches({ Model, bullet }: LeftThing, { sp }: BaseRoleEntity): boolean {
    const centre = Model.transform.position;
    const { position } = sp.transform;
    return Math.abs(position.y - centre.y) < HIGHEST && position.distanceTo(centre) < bullet.bulletFanRadius;
  }

  /** After rolling through the side of stairs, it returns to its user's level. Otherwise it would pass above the hiders there. */
  protected override floorUnder(spot: Vector3, level: number, rain: LeftThing): number | undefined {
    return super.floorUnder(spot, level, rain) ?? super.floorUnder(spot, rain.skill.originEntity!.sp.transform.position.y, rain);
  }
}

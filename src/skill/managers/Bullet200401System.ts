import type { BaseRoleEntity } from '../../world/entity/BaseRoleEntity.ts';
import type { LeftThing } from './LeftThings.ts';
import { breastOf, Missiles } from './Missiles.ts';

/** The cards and umbrella tips with which two bosses strike from afar. */
export class Bullet200401System extends Missiles {
  static readonly instance = new Bullet200401System();

  protected override touches(bullet: LeftThing, hider: BaseRoleEntity): boolean {
    return breastOf(hider, bullet).distanceTo(bullet.Model.transform.position) < bullet.bullet.bulletFanRadius;
  }
}

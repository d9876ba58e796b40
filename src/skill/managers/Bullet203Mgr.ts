import { Utils3D } from '../../shell/three/Utils3D.ts';
import type { BaseRoleEntity } from '../../world/entity/BaseRoleEntity.ts';
import { BuffId } from '../../world/skill/BuffId.ts';
import type { LeftThing } from './LeftThings.ts';
import { breastOf, Missiles } from './Missiles.ts';

/** Throwing sticks that fly through a whole group of hiders and stun each of them. */
export class Bullet203Mgr extends Missiles {
  static readonly instance = new Bullet203Mgr();
  protected override readonly mark = BuffId.Stunned;

  protected override touches(stick: LeftThing, hider: BaseRoleEntity): boolean {
    const { bulletSizeX, bulletSizeY, bulletSizeZ } = stick.bullet;
    const { x, y, z } = Utils3D.InverseTransformPoint(stick.Model.transform, breastOf(hider, stick));
    return Math.abs(x) <= bulletSizeX && Math.abs(y) <= bulletSizeY && Math.abs(z) <= bulletSizeZ;
  }
}

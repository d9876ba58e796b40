import { Vector3 } from '../../../engine/math/Vector3.ts';
import type { SkillRow } from '../../../services/config/rows/skills.ts';
import { RadToDeg } from '../../../shell/numbers/values.ts';
import type { BaseRoleEntity } from '../../../world/entity/BaseRoleEntity.ts';
import { viewDirection } from '../viewDirection.ts';
import { Artifact } from './Artifact.ts';

const toMonster = new Vector3();

/** Binds the monsters that way the player looks. */
export class ThunderChain extends Artifact {
  protected override strikes(monster: BaseRoleEntity, { tiggerAngle }: SkillRow): boolean {
    toMonster.subVectors(monster.sp.transform.position, this.entity.sp.transform.position).setY(0);
    return RadToDeg(toMonster.angleTo(viewDirection(this.entity))) <= tiggerAngle / 2;
  }

  protected override effectAngles(): Vector3 {
    const { x, z } = viewDirection(this.entity);
    return new Vector3(0, RadToDeg(Math.atan2(x, z)), 0);
  }
}

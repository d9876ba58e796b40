import { Color } from '../../../engine/math/Color.ts';
import { Vector3 } from '../../../engine/math/Vector3.ts';
import type { SkillRow } from '../../../services/config/rows/skills.ts';
import { EventMgr } from '../../../shell/events/EventMgr.ts';
import { EventName } from '../../../shell/events/EventName.ts';
import { GameConst } from '../../../shell/GameConst.ts';
import { RadToDeg } from '../../../shell/numbers/values.ts';
import type { BaseRoleEntity } from '../../../world/entity/BaseRoleEntity.ts';
import { viewDirection } from '../viewDirection.ts';
import { Artifact } from './Artifact.ts';

const toMonster = new Vector3();

/** Binds the monsters in the direction in which the player looks. */
export class ThunderChain extends Artifact {
  protected override strikes(monster: BaseRoleEntity, { tiggerAngle, tiggerDistance }: SkillRow): boolean {
    toMonster.subVectors(monster.sp.transform.position, this.entity.sp.transform.position).setY(0);
    if (GameConst.Debug) this.showReach(tiggerDistance);
    return RadToDeg(toMonster.angleTo(viewDirection(this.entity))) <= tiggerAngle / 2;
  }

  /** Shows the range to developers. */
  private showReach(distance: number): void {
    EventMgr.instance.event(EventName.DEBUG_ONE_DRAW_LINE, [this.entity.sp.transform.position, viewDirection(this.entity), Color.BLUE, distance]);
  }

  protected override effectAngles(): Vector3 {
    const { x, z } = viewDirection(this.entity);
    return new Vector3(0, RadToDeg(Math.atan2(x, z)), 0);
  }
}

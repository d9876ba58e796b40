import type { Vector3 } from '../../../engine/math/Vector3.ts';
import type { SkillRow } from '../../../services/config/rows/skills.ts';
import type { BaseRoleEntity } from '../../../world/entity/BaseRoleEntity.ts';
import { isNear, isOnLevel, playSound } from '../../reach.ts';
import { FirmItem } from './FirmItem.ts';

const EFFECT_MS = 3000;

/** The lamp and the hourglass, which affect every monster nearby, even behind walls. Their user glows until the use ends. */
export class Artifact extends FirmItem {
  protected override begin(row: SkillRow): void {
    const { sp } = this.entity;
    playSound(this.entity, row.effectSoundOfProp_start, row.attackSoundDelayTime);
    this.releaseEffect.hang(this.mapMgr, row.releaseEffect, sp);
    this.after(row.performEffectDelayTime, () => {
      this.mapMgr.showEffectForTimeByName(row.performEffect, sp.transform.position, EFFECT_MS, this.effectAngles());
    });
  }

  protected override work(row: SkillRow): void {
    const { entity, skill } = this;
    for (const monster of this.match.monsterCampEntities) {
      if (!monster.checkOb || !isNear(entity, monster, row.tiggerDistance) || !isOnLevel(entity, monster) || !this.strikes(monster, row)) continue;
      entity.gameInfo.contain++;
      monster.skillSystem.beAttack(skill.clone());
    }
  }

  /** Whether the item affects this monster, which is in reach. */
  protected strikes(_monster: BaseRoleEntity, _row: SkillRow): boolean {
    return true;
  }

  protected effectAngles(): Vector3 {
    return this.entity.sp.transform.rotationEuler;
  }
}

import { Vector3 } from '../../../engine/math/Vector3.ts';
import type { SkillRow } from '../../../services/config/rows/skills.ts';
import { SkillCounts } from '../../../world/skill/SkillCounts.ts';
import { bulletOf } from '../../managers/LeftThings.ts';
import { Trap30104System } from '../../managers/Trap30104System.ts';
import { ItemRelease } from './ItemRelease.ts';

/** A bottle that breaks on the floor, and leaves a cloud that hides everybody in it. */
export class SmokePotion extends ItemRelease {
  protected override work(): void {
    const { transform } = this.entity.sp;
    const { bulletSpecialEffects: name } = bulletOf(this.skill);
    const cloud = this.mapMgr.showEffectByName(name, new Vector3(0, 0.3, 0).add(transform.position), transform.rotationEuler);
    Trap30104System.instance.CreateInfo(cloud, this.skill);
    SkillCounts.current?.reach(this.skill);
  }

  protected override workMs({ effectDelayTime }: SkillRow): number {
    return effectDelayTime;
  }

  protected override get canLeave(): boolean {
    return false;
  }
}

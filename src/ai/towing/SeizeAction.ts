import { turnTo } from '../../world/entity/facing.ts';
import { NavMeshMgr } from '../../world/nav/NavMeshMgr.ts';
import { BuffId } from '../../world/skill/BuffId.ts';
import type { SkillData } from '../../world/skill/SkillData.ts';
import { BTDataName } from '../../world/tree/BTDataName.ts';
import { BTStatus } from '../../world/tree/BTStatus.ts';
import type { Slot } from '../../world/tree/Slot.ts';
import { PLAN_FRAMES, WalkAction } from '../common/WalkAction.ts';

/** Makes a boss go to a fallen hider, and use a skill on it as soon as it's in reach. */
export abstract class SeizeAction extends WalkAction {
  protected abstract readonly target: Slot<'fallTarget'> | Slot<'PretracTarget'>;
  private readonly released = this.slot(BTDataName.SelSkill);

  protected abstract takeSkill(): SkillData | undefined;

  override enter(): void {
    this.legs.setOut(() => this.target.value && NavMeshMgr.instance.findDynamicPathASync(this.entity.sp, this.target.value.sp), PLAN_FRAMES);
  }

  override execute(): BTStatus {
    if (this.seizes()) return BTStatus.Success;
    this.legs.hunt({ onArrive: () => {} });
    return BTStatus.Running;
  }

  private seizes(): boolean {
    const { skillSystem, attrSystem, sp } = this.entity;
    const victim = this.target.value;
    const skill = victim && this.takeSkill();
    if (!skill) return false;
    const aim = skillSystem.checkSkillPreJudgment(skill, victim);
    if (aim.can) turnTo(sp.transform, aim.pos);
    if (aim.angle && !attrSystem.hasBuff(BuffId.Chained)) this.released.value = skill;
    else skill.recover();
    return aim.angle;
  }
}

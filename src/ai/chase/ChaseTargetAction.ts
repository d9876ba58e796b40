import { RandomNum } from '../../shell/numbers/chance.ts';
import { turnTo } from '../../world/entity/facing.ts';
import { NavMeshMgr } from '../../world/nav/NavMeshMgr.ts';
import { BuffId } from '../../world/skill/BuffId.ts';
import type { SkillData } from '../../world/skill/SkillData.ts';
import { BTDataName } from '../../world/tree/BTDataName.ts';
import { BTStatus } from '../../world/tree/BTStatus.ts';
import { areApart } from '../common/figures.ts';
import { PLAN_FRAMES, WalkAction } from '../common/WalkAction.ts';

/** Moves a hunter close enough to its target for the chosen skill, aims, and uses the skill. */
export class ChaseTargetAction extends WalkAction {
  private readonly chosen = this.slot(BTDataName.PreReleaseSkill);
  private readonly released = this.slot(BTDataName.SelSkill);

  override enter(): void {
    this.legs.setOut(() => {
      const target = this.entity.hatredSystem!.target;
      return target && NavMeshMgr.instance.findDynamicPathASync(this.entity.sp, target.sp);
    }, PLAN_FRAMES);
  }

  override execute(): BTStatus {
    const skill = this.chosen.value;
    if (!skill || !this.strikes(skill)) this.legs.hunt();
    return BTStatus.Running;
  }

  /**
   * Aims at a target in reach, and uses the skill once the hunter faces it. Returns false if the hunter must come
   * closer.
   */
  private strikes(skill: SkillData): boolean {
    const { attrSystem, skillSystem, hatredSystem, sp } = this.entity;
    if (skillSystem.checkSkillType(skill)) {
      this.release(skill); // works at any distance
      return true;
    }
    const target = hatredSystem!.target;
    const aim = target && skillSystem.checkSkillPreJudgment(skill, target);
    // If something is in between, the hunter walks around it.
    if (!aim?.can || areApart(this.entity, target!)) return false;
    if (!attrSystem.hasBuff(BuffId.Deafened)) turnTo(sp.transform, aim.pos);
    if (!aim.angle) return false;
    if (attrSystem.hasBuff(BuffId.Blinded)) this.missAim();
    if (!attrSystem.hasBuff(BuffId.Chained)) this.release(skill);
    return true;
  }

  private release(skill: SkillData): void {
    this.released.value = skill;
    this.chosen.value = null;
  }

  /** Makes a blinded hunter strike in a random direction. */
  private missAim(): void {
    const { transform } = this.entity.sp;
    const { rotation } = transform;
    rotation.y += RandomNum(0, 45);
    transform.rotation = rotation.normalize();
  }
}

import { random } from '../../engine/core/random.ts';
import { leastReach } from '../../world/skill/aiming.ts';
import type { SkillData } from '../../world/skill/SkillData.ts';
import { SkillKind } from '../../world/skill/SkillSystem.ts';
import { RoleType } from '../../world/state/RoleType.ts';
import { BTDataName } from '../../world/tree/BTDataName.ts';
import { EntityCondition } from '../../world/tree/EntityCondition.ts';
import { distanceBetween } from '../common/figures.ts';

/**
 * Whether a hunter has a skill to use on its target. The choice stays until the skill is used, even if the hunter loses
 * the target in the meantime. But when its gift becomes ready, the hunter chooses again, so that it doesn't save the gift
 * for after the next blow.
 */
export class ChooseSkillCondition extends EntityCondition {
  private readonly chosen = this.slot(BTDataName.PreReleaseSkill);
  /** The hunter's skills with the kind of each cooldown. The records are reused for the whole match. */
  private skills: { skill: SkillData; kind: SkillKind }[] = [];
  private isGiftReady = true;

  override check(): boolean {
    if (!this.entity.hatredSystem?.target?.stateSystem.isInPlay) return false;
    const { chosen } = this;
    if (this.hasGiftBecomeReady() || (chosen.value && !this.isOfUse(chosen.value))) chosen.value = null;
    chosen.value ??= this.choose() ?? null;
    return chosen.value !== null;
  }

  override end(): void {
    super.end();
    for (const { skill } of this.skills) skill.recover();
    this.skills = [];
  }

  private hasGiftBecomeReady(): boolean {
    const wasReady = this.isGiftReady;
    this.isGiftReady = this.entity.skillSystem.canPlaySkill(SkillKind.Gift);
    return this.isGiftReady && !wasReady;
  }

  /**
   * Whether the skill can be used now. If the target is too close for a special skill, a normal blow is used, because
   * stepping back may not be possible.
   */
  private isOfUse(skill: SkillData): boolean {
    const { hatredSystem, skillSystem } = this.entity;
    const isGift = skillSystem.giftSkill.some(({ skillCfg }) => skillCfg === skill.skillCfg) && !skillSystem.checkSkillType(skill);
    const isTooNear = isGift && distanceBetween(this.entity, hatredSystem!.target!) < leastReach(skill.skillCfg.predictionHitDistance);
    return !isTooNear && skillSystem.isOfUse(skill);
  }

  private choose(): SkillData | undefined {
    const { skillSystem, roleData } = this.entity;
    if (this.skills.length === 0) this.learn();
    const ready = this.skills.filter(({ skill, kind }) => skillSystem.canPlaySkill(kind) && this.isOfUse(skill)).map(({ skill }) => skill);
    return roleData.type === RoleType.Boss ? chooseByWeight(ready) : ready[0];
  }

  private learn(): void {
    const { skillSystem } = this.entity;
    const gift = skillSystem.getGiftSkill();
    const attack = skillSystem.getAttkSkill();
    if (gift) this.skills.push({ skill: gift, kind: SkillKind.Gift });
    if (attack) this.skills.push({ skill: attack, kind: SkillKind.Attack });
  }
}

function chooseByWeight(skills: readonly SkillData[]): SkillData | undefined {
  const weight = ({ skillCfg }: SkillData) => skillCfg.usePriorityDefineWeight;
  let left = random.next() * skills.reduce((sum, skill) => sum + weight(skill), 0);
  return skills.find(skill => (left -= weight(skill)) < 0);
}

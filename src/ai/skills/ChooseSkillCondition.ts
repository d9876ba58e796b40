import { random } from '../../engine/core/random.ts';
import { clock } from '../../engine/time/clock.ts';
import { leastReach } from '../../world/skill/aiming.ts';
import type { SkillData } from '../../world/skill/SkillData.ts';
import { SkillKind } from '../../world/skill/SkillSystem.ts';
import { RoleType } from '../../world/state/RoleType.ts';
import { BTDataName } from '../../world/tree/BTDataName.ts';
import { EntityCondition } from '../../world/tree/EntityCondition.ts';
import { distanceBetween } from '../common/figures.ts';

/** After this time without an opportunity for the chosen skill, the hunter chooses again. */
const PATIENCE_MS = 3000;

/**
 * Whether a hunter has a skill to use on its target. The choice stays until the skill is used, even if the hunter loses
 * the target in the meantime. But a blow never reaches a hider who runs straight on, so sometimes the hunter must choose
 * again.
 */
export class ChooseSkillCondition extends EntityCondition {
  private readonly chosen = this.slot(BTDataName.PreReleaseSkill);
  /** The hunter's skills with the kind of each cooldown. The records are reused for the whole match. */
  private skills: { skill: SkillData; kind: SkillKind }[] = [];
  private lastChoice: SkillData | null = null;
  private chosenAt = 0;

  override check(): boolean {
    if (!this.entity.hatredSystem?.target?.stateSystem.isInPlay) return false;
    const { chosen } = this;
    if (chosen.value !== this.lastChoice) this.chosenAt = clock.currTimer;
    const isLate = clock.currTimer - this.chosenAt > PATIENCE_MS;
    if (!chosen.value || isLate || !this.isOfUse(chosen.value)) {
      chosen.value = this.choose() ?? null;
      this.chosenAt = clock.currTimer;
    }
    this.lastChoice = chosen.value;
    return chosen.value !== null;
  }

  override end(): void {
    super.end();
    for (const { skill } of this.skills) skill.recover();
    this.skills = [];
  }

  /**
   * Whether the skill can be used now. If a standing target is too close for a special skill, a normal blow is used,
   * because stepping back may not be possible. Targets that run away are far enough after a moment.
   */
  private isOfUse(skill: SkillData): boolean {
    const { hatredSystem, skillSystem } = this.entity;
    const isGift = skillSystem.giftSkill.some(({ skillCfg }) => skillCfg === skill.skillCfg) && !skillSystem.checkSkillType(skill);
    const target = hatredSystem!.target!;
    const isTooNear = isGift && !target.stateSystem.isMove && distanceBetween(this.entity, target) < leastReach(skill.skillCfg.predictionHitDistance);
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

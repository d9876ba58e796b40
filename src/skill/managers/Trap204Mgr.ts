import { Vector3 } from '../../engine/math/Vector3.ts';
import type { BaseRoleEntity } from '../../world/entity/BaseRoleEntity.ts';
import { PASSES_DEFENCE } from '../../world/skill/AttrSystem.ts';
import { SkillCounts } from '../../world/skill/SkillCounts.ts';
import type { SkillData } from '../../world/skill/SkillData.ts';
import { playSound } from '../reach.ts';
import { LeftThings, type LeftThing } from './LeftThings.ts';
import { TrapTransMgr } from './TrapTransMgr.ts';

const HIGHEST = 0.5;
const EFFECT_MS = 3000;

/** Playing cards on the floor. A hider that steps on one falls, and lies in a conversion circle. */
export class Trap204Mgr extends LeftThings {
  static readonly instance = new Trap204Mgr();

  protected override act(card: LeftThing): void {
    const victim = this.hiders.find(hider => isOn(card, hider));
    if (!victim) return;
    const place = new Vector3().copy(card.Model.transform.position);
    const { skill } = card;
    this.remove(card);
    const { hitEffect, hitSound } = skill.skillCfg;
    this.match.mapMgr.showEffectForTimeByName(hitEffect, place, EFFECT_MS);
    playSound(victim, hitSound);
    const conversion = skill.originEntity?.skillSystem.getTransSkill();
    if (conversion) TrapTransMgr.instance.CreateInfo(this.match.mapMgr.showEffect('xihun_ef', place), conversion);
    fell(victim, skill);
    SkillCounts.current?.reach(skill);
  }
}

function isOn({ Model, bullet }: LeftThing, { stateSystem, sp }: BaseRoleEntity): boolean {
  if (!stateSystem.isInPlay || stateSystem.isAbsorb || stateSystem.isHide) return false;
  const card = Model.transform.position;
  const { position } = sp.transform;
  return Math.abs(position.y - card.y) < HIGHEST && position.distanceTo(card) < bullet.bulletSizeY;
}

/**
 * Makes a hider fall, and stores its health, which it gets back after a rescue. If it has already fallen, the stored
 * health is kept.
 */
function fell({ attrSystem, stateSystem, skillSystem }: BaseRoleEntity, card: SkillData): void {
  const { healthPoint } = attrSystem;
  if (healthPoint === 0) return;
  stateSystem.skillFall = true;
  stateSystem.skillFallHp = healthPoint;
  skillSystem.hurt(card, -healthPoint, PASSES_DEFENCE);
}

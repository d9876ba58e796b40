import { random } from '../../engine/core/random.ts';
import { timer } from '../../engine/time/timer.ts';
import type { EffectRow } from '../../services/config/rows/skills.ts';
import { UserData } from '../../services/UserData.ts';
import { EventMgr } from '../../shell/events/EventMgr.ts';
import { EventName } from '../../shell/events/EventName.ts';
import { GameConst } from '../../shell/GameConst.ts';
import { SoundMgr } from '../../shell/SoundMgr.ts';
import { BaseSystem } from '../entity/BaseSystem.ts';
import { RoleType } from '../state/RoleType.ts';
import { SkillCounts } from './SkillCounts.ts';
import type { SkillData } from './SkillData.ts';

const DODGE = 701101001;
const AMULET = 30203;
const TOUGHNESS = 701001001;
const CUTS = [20102, 20103];
/** The effect with which a cut itself hurts. */
const CUT_EFFECT = 20101;
const SHIELD = 700301001;
const DEATH_MARK = 20801;
/** What the mark makes lethal. */
const DEATH_BLOW = 200801;
const DAMAGE = 103;
/** Effects tell a value as such, or as a share of the attacker's strength. */
const OF_ATTACKER = 2;

/** What others do to a figure. Each blow is first dodged, warded off or felt, and takes effect a little later. */
export class HitTaker extends BaseSystem {
  /** Blows that it still reacts to, oldest first, and the last one that counted. */
  readonly beAttkSkills: SkillData[] = [];
  lastBeAttkSkill: SkillData | null = null;

  /** Everything that is done to a figure comes in here, as a record of its own that goes back to the pool afterwards. */
  beAttack(blow: SkillData): void {
    const { entity } = this;
    const { attrSystem, gameInfo } = entity;
    if (entity.isMainRole) entity.bttree.database.getDataByName('MapMgr')?.cameraScript.clearFixedAni();
    gameInfo.flag_hitWithHiding = gameInfo.flag_tryHiding;
    SkillCounts.current?.reach(blow);
    const isFromOthers = blow.originEntity !== entity;
    if (isFromOthers && this.dodges()) return blow.recover();
    if (blow.harmDefenseIntervention === 1) {
      if (attrSystem.hasBuff(AMULET)) {
        attrSystem.removeBuffById(AMULET);
        return blow.recover();
      }
      if (attrSystem.hasBuff(TOUGHNESS) && blow.originEntity) {
        this.hurt(blow, strengthOf(blow, blow.effectCfgs), 1);
        return blow.recover();
      }
      this.feel(blow);
      if (CUTS.some(cut => attrSystem.hasBuff(cut))) {
        return this.hurt(blow, strengthOf(blow, blow.effectCfgs.filter(effect => effect.id !== CUT_EFFECT)), 2);
      }
      if (attrSystem.hasBuff(SHIELD) && !attrSystem.hasBuff(DEATH_MARK)) return attrSystem.recvalueOnShield(strengthOf(blow, blow.effectCfgs));
    }
    timer.once(blow.skillCfg.resultDelayTime, this, this.coutSkillData, [blow], false);
  }

  /** Blows that haven't taken effect yet never will. */
  dropPendingHits(): void {
    timer.clear(this, this.coutSkillData);
    timer.clear(this, this.clearAttkSkill);
    this.beAttkSkills.length = 0;
    this.lastBeAttkSkill = null;
  }

  /** Luck grows with each hit, and shrinks with each dodge. */
  private dodges(): boolean {
    const { attrSystem, isMainRole } = this.entity;
    const [range, steps] = attrSystem.getishasbuff701101001();
    if (!attrSystem.hasBuff(DODGE) || !range || !steps) return false;
    const isDodged = random.next() * range[1]! < attrSystem.beattAckRandom;
    attrSystem.beattAckRandom += steps[isDodged ? 0 : 1]!;
    if (isDodged && isMainRole) EventMgr.instance.event(EventName.UI_SHOW_TIPS, 'Miss攻击');
    const hunter = this.entity.bttree.database.getDataByName('MonsterCampEntities')?.[0];
    if (isDodged && hunter?.isMainRole) EventMgr.instance.event(EventName.UI_SHOW_TIPS, '墨菲斯闪避了此攻击');
    return isDodged;
  }

  /** Whatever it was doing is broken off. */
  private feel(blow: SkillData): void {
    this.lastBeAttkSkill = blow;
    this.entity.bttree.reset();
    this.beAttkSkills.push(blow);
    timer.once(blow.skillCfg.resultEndTime, this, this.clearAttkSkill, [blow], false);
  }

  private coutSkillData(blow: SkillData): void {
    const { entity } = this;
    for (const effect of blow.effectCfgs) {
      if (effect.effectSlaveType === DAMAGE) this.takeDamage(blow, effect);
      else if (blow.extra.isMachineFailResile && entity.isMainRole) this.cry();
    }
    for (const template of blow.buffCfgs) entity.attrSystem.takeBuff(template);
    // One that is felt lasts longer.
    if (blow.harmDefenseIntervention !== 1) blow.recover();
  }

  private takeDamage(blow: SkillData, effect: EffectRow): void {
    const { entity } = this;
    if (GameConst.debug_god && entity.isMainRole) return;
    const { healthPoint, defensePoint } = entity.attrSystem;
    const isLethal = GameConst.Mustkill || (effect.id === DEATH_BLOW && entity.attrSystem.hasBuff(DEATH_MARK));
    const value = isLethal ? Number(effect.effectValue1) * (healthPoint + defensePoint) : strengthOf(blow, [effect]);
    if (blow.originEntity) {
      blow.originEntity.gameInfo.hitNum++;
      blow.originEntity.gameInfo.damageNum -= value;
    }
    entity.gameInfo.beDamageNum -= value;
    this.cry();
    this.hurt(blow, value, 1);
  }

  /** Mode 2 passes the defence. */
  private hurt(blow: SkillData, value: number, mode: number): void {
    const { entity } = this;
    const wasUp = entity.attrSystem.healthPoint > 0;
    entity.attrSystem.countHp(value, mode);
    if (wasUp && entity.attrSystem.healthPoint === 0) {
      entity.gameInfo.collapseNum++;
      if (blow.originEntity) blow.originEntity.gameInfo.hitDownNum++;
      if (blow.originEntity?.isMainRole) UserData.instance.dailyKnockDown++;
    }
    if (entity.roleData.type === RoleType.Player) EventMgr.instance.event(EventName.UpdateHeadIcon, entity);
  }

  private cry(): void {
    const { roleData, sp } = this.entity;
    const { skinCfg } = roleData;
    if ('hitSound' in skinCfg && skinCfg.hitSound) SoundMgr.instance.playSoundAt(sp.transform.position, skinCfg.hitSound);
  }

  private clearAttkSkill(blow: SkillData): void {
    const at = this.beAttkSkills.indexOf(blow);
    if (at >= 0) this.beAttkSkills.splice(at, 1);
    if (this.lastBeAttkSkill === blow) this.lastBeAttkSkill = null;
    blow.recover();
  }
}

/** What the last effect with a value takes; nothing when it goes by an attacker who isn't there. */
function strengthOf({ originEntity }: SkillData, effects: readonly EffectRow[]): number {
  const effect = effects.findLast(({ effectValueType }) => effectValueType !== 0);
  if (!effect) return 0;
  const value = Number(effect.effectValue1);
  return effect.effectValueType === OF_ATTACKER ? value * (originEntity?.attrSystem.attackPoint ?? 0) : value;
}

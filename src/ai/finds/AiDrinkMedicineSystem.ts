import { framesPassed } from '../../engine/time/frames.ts';
import { timer } from '../../engine/time/timer.ts';
import { ConfigMgr } from '../../services/config/ConfigMgr.ts';
import { RandomNum } from '../../shell/numbers/chance.ts';
import { HeldEffect } from '../../skill/HeldEffect.ts';
import { type ClipDef, RoleAni } from '../../world/entity/clips.ts';
import type { BaseRoleEntity } from '../../world/entity/BaseRoleEntity.ts';
import { BaseSystem } from '../../world/entity/BaseSystem.ts';
import { buildSkill } from '../../world/skill/buildSkills.ts';
import type { SkillData } from '../../world/skill/SkillData.ts';
import { hunterOf } from '../common/figures.ts';

const LIFE_POTION = 30101;
/** An AI hider only drinks if its health hasn't changed for this many frames. */
const CALM = 600;
/** The number of frames between two drinks. */
const COOL_DOWN = 3600;
/** A hider with more than this share of its health doesn't drink. */
const WELL = 0.6;
const EFFECT_MS = 3000;
/** Added to the length of the animation. */
const SWALLOW_MS = 100;

/** Lets an AI hider drink a potion some time after it was hurt, a few times per match. */
export class AiDrinkMedicineSystem extends BaseSystem {
  override interval = COOL_DOWN;
  private readonly potion: SkillData | undefined;
  private readonly triggerLimit: number;
  private triggerTime = 0;
  private isTrigger = false;
  /** If true, the hider doesn't drink while a hunter is after it. */
  private isCommon = true;
  private framesCalm = 0;
  private lastHp: number | null = null;
  private totalHp = 0;

  constructor(entity: BaseRoleEntity) {
    super(entity);
    const [least = 0, most = 0] = ConfigMgr.instance.getGlobalCfg()?.aiDrinkMedichineLimit.value ?? [];
    this.triggerLimit = RandomNum(least, most);
    this.potion = buildSkill(ConfigMgr.instance.getPropCfgById(LIFE_POTION)!.skillID, entity);
    this.resetCheckTimer();
  }

  /** Starts the system. Call it after the hider's health has been set. */
  override init(isCommon = true): void {
    this.isCommon = isCommon;
    this.totalHp = this.lastHp = this.entity.attrSystem.healthPoint;
  }

  override _update(): void {
    if (!this.checkHP()) return;
    if (this.checkCoolTime()) this.isTrigger = true;
    if (!this.isTrigger || this.triggerTime >= this.triggerLimit || !this.wantsToDrink()) return;
    this.isTrigger = false;
    this.triggerTime++;
    this.resetCheckTimer();
    this.triggerEffect();
  }

  /** Checks every `CALM` frames whether its health is still the same. */
  private checkHP(): boolean {
    if (this.lastHp === null) this.init();
    this.framesCalm += framesPassed();
    if (this.framesCalm < CALM) return false;
    this.framesCalm = 0;
    const { healthPoint } = this.entity.attrSystem;
    const isCalm = healthPoint === this.lastHp;
    this.lastHp = healthPoint;
    return isCalm;
  }

  private wantsToDrink(): boolean {
    const { attrSystem, stateSystem } = this.entity;
    if (attrSystem.healthPoint / this.totalHp > WELL) return false;
    if (this.isCommon && hunterOf(this.entity, stateSystem.gameMgr.monsterCampEntities)) return false;
    return !stateSystem.canRecoveryHP(); // Despite the name, `canRecoveryHP` is true if the hider must not heal.
  }

  private triggerEffect(): void {
    const { potion } = this;
    if (!potion) return;
    const { effectDelayTime, attackForwardTime, operantTime, releaseEffect } = potion.skillCfg;
    const { sp, stateSystem } = this.entity;
    const clip = this.clipOf(potion);
    this.after(effectDelayTime, () => new HeldEffect().hang(stateSystem.gameMgr.mapMgr, releaseEffect, sp, { ms: EFFECT_MS }));
    this.after(attackForwardTime, () => this.drink(clip));
    this.after(attackForwardTime + operantTime, () => this.takeEffect(potion));
    this.after(attackForwardTime + clip.time + SWALLOW_MS, () => (stateSystem.isDrink = false));
  }

  private after(ms: number, step: () => void): void {
    timer.once(ms, this, step);
  }

  private clipOf({ skillCfg }: SkillData): ClipDef {
    const { isSneak } = this.entity.stateSystem;
    const clips: Record<string, ClipDef | undefined> = RoleAni;
    return clips[isSneak ? skillCfg.skillAction_Squat : skillCfg.skillAction] ?? (isSneak ? RoleAni.drink_slip : RoleAni.drink);
  }

  private drink(clip: ClipDef): void {
    this.entity.playAni(clip, { restart: true });
    this.entity.stateSystem.isDrink = true;
  }

  private takeEffect(potion: SkillData): void {
    if (this.entity.attrSystem.healthPoint > 0) this.entity.skillSystem.beAttack(potion.clone());
  }
}

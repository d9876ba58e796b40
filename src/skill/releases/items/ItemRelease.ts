import { clock } from '../../../engine/time/clock.ts';
import type { SkillRow } from '../../../services/config/rows/skills.ts';
import { UserData } from '../../../services/UserData.ts';
import { BTDataName } from '../../../world/tree/BTDataName.ts';
import { BTStatus } from '../../../world/tree/BTStatus.ts';
import { HeldEffect } from '../../HeldEffect.ts';
import { playSound } from '../../reach.ts';
import { SkillRelease } from '../SkillRelease.ts';

const EFFECT_MS = 2000;
const RECOVERY_MS = 100;

/** Uses a carried item. The item is used up when it takes effect. From then on the player can walk away. */
export class ItemRelease extends SkillRelease {
  private readonly input = this.slot(BTDataName.KeyBoradInput);
  protected hasWorked = false;
  private enterTime = 0;

  protected override release(row: SkillRow): void {
    this.hasWorked = false;
    this.enterTime = clock.currTimer;
    this.entity.skillSystem.isuseskill = true;
    if (this.isMainRole()) this.hud.showPropBtnAllMask(true);
    this.after(row.effectDelayTime, () => this.begin(row));
    this.after(row.attackForwardTime, () => this.playClip(row));
    this.after(this.workMs(row), this.takeEffect);
    this.after(this.busyMs(row) + RECOVERY_MS, this.finish);
  }

  override execute(): BTStatus {
    if (this.isMainRole() && this.canLeave && this.wantsToLeave) this.finish();
    return BTStatus.Running;
  }

  override exit(): void {
    super.exit();
    this.entity.skillSystem.isuseskill = false;
    if (this.isMainRole()) this.hud.showPropBtnAllMask(false);
  }

  /** Applies the item's effect. */
  protected work(_row: SkillRow): void {
    const { entity, skill } = this;
    entity.skillSystem.beAttack(skill.clone());
    for (const { cfg } of skill.buffCfgs) {
      const { position, rotationEuler } = entity.sp.transform;
      this.mapMgr.showEffectForTimeByName(cfg.buffStartEffect, position, EFFECT_MS, rotationEuler);
    }
  }

  /** Plays the sound of the item's effect. Called when the item takes effect. */
  protected soundEffect({ effectSoundOfProp_End, attackSoundDelayTime }: SkillRow): void {
    playSound(this.entity, effectSoundOfProp_End, attackSoundDelayTime);
  }

  /** The time until the item takes effect. */
  protected workMs({ attackForwardTime, operantTime }: SkillRow): number {
    return attackForwardTime + operantTime;
  }

  /** The time for which its user stands still. */
  protected busyMs({ skillActionTime }: SkillRow): number {
    return skillActionTime;
  }

  protected begin({ effectSoundOfProp_start, attackSoundDelayTime, releaseEffect }: SkillRow): void {
    const { sp, handPoint } = this.entity;
    playSound(this.entity, effectSoundOfProp_start, attackSoundDelayTime);
    // Not `this.releaseEffect`, because the user may walk on before the glow ends.
    new HeldEffect().hang(this.mapMgr, releaseEffect, sp, { at: (handPoint ?? sp).transform.position, ms: EFFECT_MS });
  }

  protected get canLeave(): boolean {
    return this.hasWorked;
  }

  protected get age(): number {
    return clock.currTimer - this.enterTime;
  }

  private get wantsToLeave(): boolean {
    return (this.input.value?.rockerPer ?? 0) > 0 || this.entity.stateSystem.canBreakSkillBehavior();
  }

  private playClip({ skillAction, skillAction_Squat }: SkillRow): void {
    const clip = (this.entity.stateSystem.isSneak && skillAction_Squat) || skillAction;
    this.entity.playAniByName(clip, { restart: true });
  }

  private takeEffect(): void {
    const { skill } = this;
    this.work(skill.skillCfg);
    this.hasWorked = skill.isEffect = true;
    this.useUp();
    this.soundEffect(skill.skillCfg);
  }

  private useUp(): void {
    const { propSystem } = this.entity;
    const prop = propSystem.removePropEntityBySkillData(this.skill);
    if (!this.isMainRole()) return;
    if (prop) {
      this.match.reduceProp(prop.cfg.id, 1);
      if (prop._index < propSystem.maxPropNum) UserData.instance.replaceSuitProps('', prop._index);
    }
    this.hud.updatePropBox(propSystem.suitPropEntities);
    this.hud.showPropBtnAllMask(false);
  }
}

import type { Node3D } from '../../engine/scene/Node3D.ts';
import { clock } from '../../engine/time/clock.ts';
import { timer } from '../../engine/time/timer.ts';
import { ConfigMgr } from '../../services/config/ConfigMgr.ts';
import { EventMgr } from '../../shell/events/EventMgr.ts';
import { EventName } from '../../shell/events/EventName.ts';
import { GameConst } from '../../shell/GameConst.ts';
import { Clamp01 } from '../../shell/numbers/values.ts';
import type { MatchState } from '../state/MatchState.ts';
import { PatternType } from '../state/PatternType.ts';
import { ProgressLine } from '../state/ProgressLine.ts';
import { BTDataName } from '../tree/BTDataName.ts';
import { StateFlags } from './StateFlags.ts';

declare module '../tree/BTDataName.ts' {
  interface Blackboard {
    /** Set while a hunter holds the hider for conversion. `effect` is the effect around the hider. */
    AbsorbOrder: { readonly effect?: Node3D };
  }
}

/** From this progress on, an AI hider counts as converted. */
const AS_GOOD_AS_DONE = 0.998;

/**
 * The part of `StateSystem` that turns hiders into puppets. While a hunter holds a hider, the hider loses energy; at zero
 * it becomes a puppet. The hunter sets the rate. A rescue stops the loss, and the player can slow it by struggling.
 */
export class PuppetConversion extends StateFlags {
  /** Set by `buildFigure`. */
  gameMgr!: MatchState;

  readonly soulFeederParam_maxEnergy = ConfigMgr.instance.getOrganCfg()?.length_senseLoss.value ?? 100;
  toPuppetEnergy = this.soulFeederParam_maxEnergy;
  /** Progress of an AI hider's conversion, 0 to 1. For the player's own hider see `toPuppetEnergy`. */
  toPuppetProgress = 0;
  /** The parameters of the energy that is lost per second: energy × A + B. */
  soulFeederParamA = -0.2;
  soulFeederParamB = 20;
  /** The current factor on that loss. Struggling sets it to `toPuppetScaleParam` for `toPuPpetScaleTime` milliseconds. */
  toPuppetScale = 1;
  toPuppetScaleParam = 1;
  toPuPpetScaleTime = 0;
  /** True while a struggle slows the loss. */
  iscalm = false;
  /** The line in the match's feed that shows the progress. */
  private readonly progressingMsg = new ProgressLine();
  /** The percentage in that line. −1 while there's no line. */
  private toldPercent = -1;

  getPercentAnti(): number {
    return Clamp01(this.toPuppetEnergy / this.soulFeederParam_maxEnergy);
  }

  /** Milliseconds until the conversion is complete. */
  getPuputTime(): number {
    return (this.toPuppetEnergy / this.lossRate) * 1000;
  }

  /** Slows the conversion for a while. Called for each tap with which the player struggles. */
  reduceProgressPuppetWithStruggle(): void {
    if (this.isBeTreat) return;
    this.toPuppetScale = this.toPuppetScaleParam;
    this.iscalm = true;
    timer.once(this.toPuPpetScaleTime, this, this.endStruggle);
    this.showBecomePuppetMsg();
  }

  /** Removes the effect and the line in the feed, once nobody holds the hider any more. */
  removeAbsorbEff(): void {
    const { database } = this.entity.bttree;
    const order = database.getDataByName(BTDataName.AbsorbOrder);
    if (order?.effect) this.gameMgr.mapMgr.recoverEffect(order.effect);
    this.withdrawMsg();
  }

  /** Shows the progress in the match's feed. Later calls change the same line. */
  showBecomePuppetMsg(): void {
    const { inPattern, isMainRole, roleData } = this.entity;
    const share = isMainRole ? 1 - this.getPercentAnti() : this.toPuppetProgress;
    const percent = Math.floor(Number(share.toFixed(2)) * 100);
    if (percent === this.toldPercent || inPattern === PatternType.Guide) return;
    this.toldPercent = percent;
    const isHunted = inPattern === PatternType.Normal;
    const line = isHunted
      ? { desc: '玩家', desc1: `已经开始转化为傀儡了，转化进度${percent}%`, headType: 2 }
      : { desc: '对玩家', desc1: `开启了转化，转化进度${percent}%`, headType: 1, isself: true };
    this.progressingMsg.show(this.gameMgr, { ...line, name1: roleData.getName(), hasName: true });
  }

  protected updateBePuppet(): void {
    if (!this.isAbsorb) {
      this.withdrawMsg();
      return;
    }
    if (this.isBeTreat) return;
    const { isMainRole } = this.entity;
    const full = this.soulFeederParam_maxEnergy;
    this.toPuppetEnergy -= this.lossRate * clock.delta * 0.001;
    if (!isMainRole) this.toPuppetProgress = Math.min(1, 1 - this.toPuppetEnergy / full);
    this.showBecomePuppetMsg();
    if (isMainRole && GameConst.debug_quickStrugleView && this.toPuppetEnergy <= 0) this.toPuppetEnergy = full;
    if (isMainRole ? this.toPuppetEnergy <= 0 : this.toPuppetProgress >= AS_GOOD_AS_DONE) this.becomePuppet();
  }

  private get lossRate(): number {
    return (this.toPuppetEnergy * this.soulFeederParamA + this.soulFeederParamB) * this.toPuppetScale;
  }

  private endStruggle(): void {
    this.toPuppetScale = 1;
    this.iscalm = false;
  }

  private withdrawMsg(): void {
    this.progressingMsg.end();
    this.toldPercent = -1;
  }

  private becomePuppet(): void {
    const { entity } = this;
    this.toPuppetProgress = 0;
    // The player's energy isn't refilled during a match.
    if (!entity.isMainRole) this.toPuppetEnergy = this.soulFeederParam_maxEnergy;
    this.isDead = true;
    entity.bttree.reset();
    this.isAbsorb = false;
    this.isFall = false;
    this.removeAbsorbEff();
    entity.bttree.database.setData(BTDataName.AbsorbOrder, null);
    entity.setPause(true);
    entity.sp.active = false;
    EventMgr.instance.event(EventName.UpdateHeadIcon, entity);
    EventMgr.instance.event(EventName.RoleBecomePuppet, [entity]);
    EventMgr.instance.event(EventName.CHECK_PLAYER_CAMP_STATE);
  }
}

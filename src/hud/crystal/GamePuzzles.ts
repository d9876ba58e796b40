import { clock } from '../../engine/time/clock.ts';
import { framesPassed } from '../../engine/time/frames.ts';
import { timer } from '../../engine/time/timer.ts';
import { tween } from '../../engine/time/tween.ts';
import { UIEvent, type PointerEvent2D } from '../../engine/ui/UIEvent.ts';
import { ConfigMgr } from '../../services/config/ConfigMgr.ts';
import { UserData } from '../../services/UserData.ts';
import { GameConst } from '../../shell/GameConst.ts';
import { SoundMgr } from '../../shell/SoundMgr.ts';
import { UIMgr } from '../../shell/UIMgr.ts';
import type { BaseRoleEntity } from '../../world/entity/BaseRoleEntity.ts';
import { type BaseMachineEntity, FULL } from '../../world/objects/BaseMachineEntity.ts';
import { MachineTriggerState } from '../../world/objects/MachineTriggerState.ts';
import type { MemoryState } from '../../world/state/MemoryState.ts';
import { bindTap } from '../buttons/answerPress.ts';
import { playEffect, stopEffect } from '../playEffect.ts';
import { GamePuzzlesUI } from './GamePuzzlesUI.ts';
import { QteTrack } from './QteTrack.ts';
import { Trial } from './Trial.ts';

type CrystalRecord = MemoryState<BaseMachineEntity>;

const maxWidth = 544;
const FILL_MS = 1000;
/** Time after the zone appears in which a strike isn't possible yet. */
const STRIKE_AFTER_MS = 500;
/** How long the result of a strike is shown. */
const JUDGED_MS = 1000;
/** A longer frame means that the game was in the background, where the needle doesn't move. */
const LONGEST_FRAME_MS = 500;
/** The zone's width with the developers' flag `easy`. */
const EASY_WIDTH = 270;

/**
 * The mini-game that fills a crystal: the player must strike while the needle crosses the bright part of the ring.
 *
 * The needle's position at the time of the touch counts, not that of the frame that handles it.
 */
export class GamePuzzles extends GamePuzzlesUI {
  private finishCallBack: ((record: CrystalRecord) => void) | null = null;
  private controlEntity: BaseRoleEntity | null = null;
  private data: CrystalRecord | null = null;

  private trial: Trial | null = null;
  /** Whether the needle is turning. */
  private isRunning = false;
  private readonly cfg = ConfigMgr.instance.getOrganCfg()!;
  private readonly track = new QteTrack();

  override onAwake(): void {
    this.btn_speeds.on(UIEvent.DOWN, this, this.stop);
    bindTap(this.btn_exit, this.onEnd, this);
  }

  /** Sets the player's figure, the crystal, and the callback for when the figure has left it. */
  bindFinishEvent(done: (record: CrystalRecord) => void, entity: BaseRoleEntity, record: CrystalRecord): void {
    this.finishCallBack = done;
    this.controlEntity = entity;
    this.data = record;
  }

  showView(isShown: boolean): void {
    if (!this.data) return;
    if (isShown) this.open(this.data.entity);
    else this.shut();
  }

  resetView(): void {
    this.hide();
    this.finishCallBack = this.controlEntity = this.data = null;
  }

  private hide(): void {
    timer.clearAll(this);
    tween.clearAll(this.proImg);
    for (const animation of this.animations) animation.stop();
    stopEffect(this.shine_ani);
    stopEffect(this.burst);
    this.visible = this.btn_speeds.visible = this.loss.visible = this.isRunning = false;
    this.praise.alpha = this.blame.alpha = 0;
    this.rings.centerX = 0;
    this.combo.skin = this.combof.skin = '';
    this.trial = null;
  }

  private get crystal(): BaseMachineEntity {
    return this.data!.entity;
  }

  private open(crystal: BaseMachineEntity): void {
    if (crystal.state === MachineTriggerState.triggering && crystal.byControlEntity !== this.controlEntity) {
      UIMgr.showTips('有人操控');
      this.finish();
      return;
    }
    this.visible = true;
    crystal.take(this.controlEntity!);
    this.showBadges();
    this.showFill();
    this.resetData();
  }

  /**
   * Closes the game when something else ends it: a blow, a cutscene, or the end of the match. Keeps the crystal, because
   * the player is still there after a cutscene.
   */
  private shut(): void {
    this.track.end('failure');
    this.hide();
  }

  private onEnd(): void {
    const { crystal, controlEntity } = this;
    const { isFull } = crystal;
    timer.clearAll(this);
    this.isRunning = false;
    crystal.leave(controlEntity!);
    this.track.end(isFull ? 'full' : 'failure');
    this.finish();
  }

  /** Calls the callback, once per opening. */
  private finish(): void {
    const { finishCallBack, data } = this;
    this.finishCallBack = null;
    finishCallBack?.(data!);
  }

  // ---- A try

  private resetData(): void {
    this.track.begin(this.controlEntity!.roleData.skinId);
    this.trial = new Trial(this.cfg);
    this.btn_speeds.visible = this.loss.visible = false;
    this.showZone(false);
    this.isRunning = true;
    this.updateAngle();
    timer.frameLoop(1, this, this.updateAngle);
  }

  private updateAngle(): void {
    const trial = this.trial!;
    this.impac.rotation += framesPassed();
    if (clock.delta > LONGEST_FRAME_MS) return;
    trial.run(clock.delta);
    if (trial.isZoneDue) {
      trial.placeZone(this.zoneWidth());
      timer.once(STRIKE_AFTER_MS, this, this.letStrike);
    } else if (trial.takeShine()) {
      playEffect(this.shine_ani);
    }
    const angle = trial.angle();
    this.box_angle.rotation = angle;
    this.showZone(trial.zone?.holds(angle) ?? false);
  }

  private letStrike(): void {
    this.btn_speeds.visible = true;
  }

  /** The zone's width in degrees, which shrinks with each perfect strike in a row. */
  private zoneWidth(): number {
    const { controlEntity, crystal, cfg } = this;
    const mastery = controlEntity!.attrSystem.getAddValue();
    const widths = UserData.instance.isnoviciate ? cfg.novice_perfectTimesModifyOptimumAreaPalstance.value : (mastery ?? cfg.perfectTimesModifyOptimumAreaPalstance.value);
    const isHelped = mastery && GameConst.easy && !UserData.instance.isnoviciate;
    const width = isHelped ? EASY_WIDTH : widths[Math.min(this.perfects, widths.length - 1)]!;
    return crystal.mapMgr.gameMgr.night.isEasy ? width * 2 : width;
  }

  private get perfects(): number {
    return this.crystal.perfectTimesArray[this.controlEntity!._globalIndex] ?? 0;
  }

  // ---- The strike

  private stop({ time }: PointerEvent2D): void {
    const { trial } = this;
    if (!this.isRunning || !trial?.zone) return;
    this.isRunning = false;
    timer.clear(this, this.updateAngle);
    const sinceFrame = clock.timeAt(time) - clock.currTimer;
    const angle = trial.angle(Math.abs(sinceFrame) > LONGEST_FRAME_MS ? 0 : sinceFrame);
    this.box_angle.rotation = angle;
    this.btn_speeds.visible = false;
    stopEffect(this.shine_ani);
    SoundMgr.instance.playSoundByName('buttonImpact');
    if (trial.zone.holds(angle)) this.hit();
    else this.miss();
    // Shows only the result now. `goOn` shows afterwards how many there were in a row.
    this.combo.skin = this.combof.skin = '';
    this.showFill();
    timer.once(JUDGED_MS, this, this.goOn);
  }

  private hit(): void {
    SoundMgr.instance.playSoundByName('grailCirclePerfect');
    this.crystal.perfect();
    this.track.end('success');
    this.showZone(true);
    this.win.play();
    playEffect(this.burst);
  }

  private miss(): void {
    SoundMgr.instance.playSoundByName('grailCircleMiss');
    this.track.end('failure');
    this.crystal.wrong();
    this.showZone(true);
    this.loss.visible = true;
    this.lose.play();
  }

  private goOn(): void {
    if (this.crystal.waterPro < FULL) {
      this.showBadges();
      this.badgePop.play();
      return this.resetData();
    }
    // The statistics count the full crystal as one more success.
    this.track.begin(this.controlEntity!.roleData.skinId);
    this.onEnd();
  }

  // ---- What it looks like

  /** The zone is a gap in the ring, and bright while the needle is in it. */
  private showZone(isBright: boolean): void {
    const zone = this.trial?.zone;
    const { normal, impact_floor_4: bright } = this;
    bright.visible = isBright && zone != null;
    if (!zone) return normal.cut(0, 360);
    normal.cut(zone.end, Math.max(zone.end, zone.start + 360));
    bright.cut(zone.start, Math.min(zone.end, zone.start + 360));
  }

  private showBadges(): void {
    const misses = this.crystal.wrongTimesarray[this.controlEntity!._globalIndex] ?? 0;
    this.combo.skin = this.perfects > 0 ? `game/impact_perfect_${Math.min(3, this.perfects)}.png` : '';
    this.combof.skin = misses > 0 ? `game/impact_fail_${misses}.png` : '';
  }

  private showFill(): void {
    const width = Math.min(maxWidth, Math.max(0, (this.crystal.waterPro / FULL) * maxWidth));
    tween.clearAll(this.proImg);
    tween.to(this.proImg, { width }, FILL_MS);
  }
}

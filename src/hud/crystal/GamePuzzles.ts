import { clock } from '../../engine/time/clock.ts';
import { Ease } from '../../engine/time/ease.ts';
import { timer } from '../../engine/time/timer.ts';
import { tween } from '../../engine/time/tween.ts';
import { UIEvent, type PointerEvent2D } from '../../engine/ui/UIEvent.ts';
import { ConfigMgr } from '../../services/config/ConfigMgr.ts';
import { UserData } from '../../services/UserData.ts';
import { GameConst } from '../../shell/GameConst.ts';
import { RandomDecimalNum } from '../../shell/numbers/chance.ts';
import { SoundMgr } from '../../shell/SoundMgr.ts';
import { UIMgr } from '../../shell/UIMgr.ts';
import type { BaseRoleEntity } from '../../world/entity/BaseRoleEntity.ts';
import type { BaseMachineEntity } from '../../world/objects/BaseMachineEntity.ts';
import { MachineTriggerState } from '../../world/objects/MachineTriggerState.ts';
import type { MemoryState } from '../../world/state/MemoryState.ts';
import { bindTap } from '../buttons/answerPress.ts';
import { playShine, stopShine } from '../buttons/playShine.ts';
import { lookAtCrystal, lookBack } from './crystalShot.ts';
import { GamePuzzlesUI } from './GamePuzzlesUI.ts';
import { needleTurn } from './needle.ts';
import { PerfectZone } from './PerfectZone.ts';
import { QteTrack } from './QteTrack.ts';

declare module '../../engine/layout/LayoutRecord.ts' {
  interface WidgetClasses {
    'script/component/GamePuzzles': GamePuzzles;
  }
}

type CrystalRecord = MemoryState<BaseMachineEntity>;

const FULL = 1000;
const maxWidth = 544;
const FILL_MS = 1000;
const SHOT_AFTER_MS = 300;
/** From the start of a try until the zone shows, and from there until one can strike. */
const activePerfectZoneTimeNeed = 1200;
const STRIKE_AFTER_MS = 500;
/** The verdict stands so long. */
const JUDGED_MS = 1000;
/** In a longer frame the game was away: the needle didn't run on meanwhile. */
const LONGEST_FRAME_MS = 500;
const MOST_SHINES = 3;
/** With the developers' help. */
const EASY_WIDTH = 270;

/**
 * The player fills a crystal: he strikes when the needle crosses the bright part of the ring.
 *
 * What counts is the moment in which the finger came down, not the frame that heard of it.
 */
export class GamePuzzles extends GamePuzzlesUI {
  private finishCallBack: ((record: CrystalRecord) => void) | null = null;
  private controlEntity: BaseRoleEntity | null = null;
  private data: CrystalRecord | null = null;

  // ---- The try that runs
  private firstAngle = 0;
  private angleTimer = 0;
  private isRunning = false;
  private activePerfectZone: PerfectZone | null = null;
  private showShineTime = 0;
  private nextShowShineTimeStamp = 0;

  private readonly cfg = ConfigMgr.instance.getOrganCfg()!;
  private readonly track = new QteTrack();

  override onAwake(): void {
    this.btn_speeds.on(UIEvent.DOWN, this, this.stop);
    bindTap(this.btn_exit, this.onEnd, this);
  }

  /** Who plays, at which crystal, and who is told when he has left it. */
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
    timer.clearAll(this);
    tween.clearAll(this.proImg);
    for (const animation of this.animations) animation.stop();
    stopShine(this.shine_ani);
    stopShine(this.burst);
    this.visible = this.btn_speeds.visible = this.loss.visible = this.isRunning = false;
    this.praise.alpha = this.blame.alpha = 0;
    this.rings.centerX = 0;
    this.combo.skin = this.combof.skin = '';
    this.finishCallBack = this.controlEntity = this.data = null;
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
    Object.assign(crystal, { state: MachineTriggerState.triggering, byControlEntity: this.controlEntity, iscontrol: true });
    timer.once(SHOT_AFTER_MS, this, lookAtCrystal, [this.controlEntity, crystal]);
    this.showBadges();
    this.showFill();
    this.resetData();
  }

  /** Somebody else ends it: a blow, a shot, the match. */
  private shut(): void {
    this.track.end(false, false);
    this.crystal.iscontrol = false;
    this.resetView();
  }

  private onEnd(): void {
    const { crystal, controlEntity } = this;
    const isFull = crystal.waterPro >= FULL;
    timer.clearAll(this);
    this.isRunning = false;
    crystal.state = isFull ? MachineTriggerState.triggered : MachineTriggerState.StandBy;
    crystal.iscontrol = false;
    this.track.end(isFull, isFull);
    if (!UserData.instance.isnoviciate) {
      const hud = crystal.mapMgr.gameMgr.gameViewMgr;
      hud.showSkillBtn(true);
      hud.showroleSelfSkillBtn(true);
    }
    lookBack(controlEntity!, crystal);
    this.finish();
  }

  /** Once for each opening. */
  private finish(): void {
    const { finishCallBack, data } = this;
    this.finishCallBack = null;
    finishCallBack?.(data!);
  }

  // ---- A try

  private resetData(): void {
    this.track.begin(this.controlEntity!.roleData.skinId);
    this.firstAngle = RandomDecimalNum(0, 360) % 360;
    this.angleTimer = this.showShineTime = 0;
    this.nextShowShineTimeStamp = this.cfg.shineTimeStamp.value;
    this.activePerfectZone = null;
    this.btn_speeds.visible = this.loss.visible = false;
    this.showZone(false);
    this.isRunning = true;
    this.updateAngle();
    timer.frameLoop(1, this, this.updateAngle);
  }

  private updateAngle(): void {
    this.impac.rotation += 1;
    if (clock.delta > LONGEST_FRAME_MS) return;
    this.angleTimer += clock.delta;
    if (!this.activePerfectZone && this.angleTimer > activePerfectZoneTimeNeed) this.placeZone();
    else this.shineInTime();
    const angle = this.angleAt(this.angleTimer);
    this.box_angle.rotation = angle;
    this.showZone(this.activePerfectZone?.holds(angle) ?? false);
  }

  private angleAt(ms: number): number {
    return (this.firstAngle + needleTurn(ms, this.cfg)) % 360;
  }

  private placeZone(): void {
    const centre = RandomDecimalNum(0, 360);
    const half = this.zoneWidth() / 2;
    this.activePerfectZone = new PerfectZone(centre - half, centre + half);
    timer.once(STRIKE_AFTER_MS, this, this.letStrike);
  }

  private letStrike(): void {
    this.btn_speeds.visible = true;
  }

  /** The button's place pulses before the button comes. */
  private shineInTime(): void {
    if (this.showShineTime >= MOST_SHINES || this.angleTimer <= this.nextShowShineTimeStamp) return;
    this.nextShowShineTimeStamp += this.cfg.shineTimeStamp.value;
    this.showShineTime += this.cfg.shineTimes.value;
    playShine(this.shine_ani);
  }

  /** Degrees: less with each perfect blow in a row. */
  private zoneWidth(): number {
    const { controlEntity, crystal, cfg } = this;
    const mastery = controlEntity!.attrSystem.getAddValue();
    const widths = UserData.instance.isnoviciate ? cfg.novice_perfectTimesModifyOptimumAreaPalstance.value : (mastery ?? cfg.perfectTimesModifyOptimumAreaPalstance.value);
    const isHelped = mastery && GameConst.easy && !UserData.instance.isnoviciate;
    const width = isHelped ? EASY_WIDTH : widths[Math.min(this.perfects, widths.length - 1)]!;
    return crystal.mapMgr.curMap.isEasyMode ? width * 2 : width;
  }

  private get perfects(): number {
    return this.crystal.perfectTimesArray[this.controlEntity!._globalIndex] ?? 0;
  }

  // ---- The blow

  private stop({ time }: PointerEvent2D): void {
    if (!this.isRunning || !this.activePerfectZone) return;
    this.isRunning = false;
    timer.clear(this, this.updateAngle);
    const sinceFrame = clock.timeAt(time) - clock.currTimer;
    const angle = this.angleAt(this.angleTimer + (Math.abs(sinceFrame) > LONGEST_FRAME_MS ? 0 : sinceFrame));
    this.box_angle.rotation = angle;
    this.btn_speeds.visible = false;
    SoundMgr.instance.playSoundByName('buttonImpact');
    if (this.activePerfectZone.holds(angle)) this.hit();
    else this.miss();
    this.showBadges();
    this.badgePop.play();
    this.showFill();
    timer.once(JUDGED_MS, this, this.goOn);
  }

  private hit(): void {
    SoundMgr.instance.playSoundByName('grailCirclePerfect');
    this.crystal.perfect();
    this.track.end(true, false);
    this.showZone(true);
    this.win.play();
    playShine(this.burst);
  }

  private miss(): void {
    SoundMgr.instance.playSoundByName('grailCircleMiss');
    this.track.end(false, false);
    this.crystal.wrong();
    this.showZone(true);
    this.loss.visible = true;
    this.lose.play();
  }

  private goOn(): void {
    if (this.crystal.waterPro < FULL) return this.resetData();
    // The full crystal is told as a success of its own.
    this.track.begin(this.controlEntity!.roleData.skinId);
    this.onEnd();
  }

  // ---- What it looks like

  /** The zone is a gap in the ring, and bright while the needle is in it. */
  private showZone(isBright: boolean): void {
    const zone = this.activePerfectZone;
    const { normal, impact_floor_4: bright } = this;
    bright.visible = isBright && zone !== null;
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
    tween.to(this.proImg, { width }, FILL_MS, Ease.linearNone);
  }
}

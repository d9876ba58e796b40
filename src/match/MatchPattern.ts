import type { SoundChannel } from '../engine/sound/SoundChannel.ts';
import { sounds } from '../engine/sound/sounds.ts';
import { timer } from '../engine/time/timer.ts';
import { frameOnce, timeOnce } from '../engine/time/waits.ts';
import { AndroidMgr } from '../services/AndroidMgr.ts';
import { UserData } from '../services/UserData.ts';
import { EventMgr, type EventKey, type Listener } from '../shell/events/EventMgr.ts';
import { EventName } from '../shell/events/EventName.ts';
import { GameConst } from '../shell/GameConst.ts';
import { type Fade, pageMask } from '../shell/pages/pageMask.ts';
import { SoundMgr } from '../shell/SoundMgr.ts';
import { UIConfig } from '../shell/UIConfig.ts';
import { UIMgr } from '../shell/UIMgr.ts';
import { endSkillManagers, startSkillManagers } from '../skill/skillManagers.ts';
import type { BaseRoleEntity } from '../world/entity/BaseRoleEntity.ts';
import { RoleAni } from '../world/entity/clips.ts';
import { EntityMgr } from '../world/entity/EntityMgr.ts';
import { GameSystemMgr } from '../world/entity/GameSystemMgr.ts';
import { OverlapSystem } from '../world/entity/OverlapSystem.ts';
import { VisionSystem } from '../world/entity/VisionSystem.ts';
import { rollDecision } from '../world/skill/AttrSystem.ts';
import { GamePhase } from '../world/state/GamePhase.ts';
import { BasePattern } from './BasePattern.ts';
import type { DeveloperTools } from './developer/DeveloperTools.ts';
import { giveOwnSkills } from './figures/ownSkills.ts';
import type { MatchResult } from './MatchResult.ts';
import { settleMatch } from './results/settleMatch.ts';
import { areAllFull, countFullCrystals, raiseWater, type GrailShot } from './shared/grail.ts';
import { initEntityBornPos, initHidePointEntity, initMachinesEntity, initPortalEntity } from './shared/mapObjects.ts';

/** The interval in which the crystals are checked. It's shorter than a frame, so the check runs once per frame. */
const WATCH_MS = 10;
/** The squared distance within which hide points are marked. */
export const MARKER_SIGHT = 100;
const SHOT_MS = 3000;
const HUM_MS = 100;
const EASY_FROM = 2;
/** After this time AI hiders no longer flee, so that every match ends. */
const LONG_MS = 8 * 60_000;
const EASY_TIP_MS = 6000;

/**
 * The common base of hiders' and hunters' matches: four crystals, a grail, a gate, and an end that can only happen
 * once.
 */
export abstract class MatchPattern extends BasePattern {
  /** The number of full crystals that the grail's water shows. */
  isplay = 0;
  private transferGateChannel: SoundChannel | undefined;
  private tools?: DeveloperTools;

  override enter(): void {
    super.enter();
    this.regEvent();
  }

  override exit(): void {
    EventMgr.instance.offAllCaller(this);
  }

  /** The time after which AI hiders no longer miss at crystals. It depends on the map, so that both are about equally hard. */
  protected abstract get lateMs(): number;

  protected abstract regEvent(): void;
  protected abstract makeTools(): DeveloperTools;

  protected listen<K extends EventKey>(name: K, handler: Listener<K>): void {
    EventMgr.instance.on(name, this, handler);
  }

  // ---- The start

  /** Builds all figures and objects, and starts the loops. */
  protected begin(): void {
    this.resetForMatch();
    this.initGameInfo();
    this.startLoops();
    timer.loop(WATCH_MS, this, this.check);
    const { gameViewMgr: hud, bossDatas } = this.gameMgr;
    hud.setBossHeadIcon(bossDatas[0]!.GammingIconUrl);
    hud.setBossbossname(bossDatas[0]!.getName());
  }

  /** Resets counters, skills and the trial skin, which lasts for one match. */
  private resetForMatch(): void {
    const user = UserData.instance;
    // The tutorial has no banner.
    if (!user.isnoviciate) AndroidMgr.setBannerVisible(true);
    user.CrystalNum = 0;
    user.CrystalAdd = 0;
    this.gameMgr.gameViewMgr.setCrystalPro(0, 0);
    this.isplay = 0;
    raiseWater(this.gameMgr, 0, 0);
    if (!user.isnoviciate) user.gameTimes++;
    startSkillManagers(this.gameMgr);
    this.tools = this.makeTools();
    this.tools.setToolCall();
    user.curTryRoleSkin = -1;
  }

  /** Creates the match's systems and the objects on the map. */
  protected initPlace(): void {
    const { gameMgr } = this;
    GameSystemMgr.instance.clearAllSystem();
    gameMgr.overlapSys = GameSystemMgr.instance.addSystem(new OverlapSystem());
    gameMgr.visionSys = GameSystemMgr.instance.addSystem(new VisionSystem());
    initHidePointEntity(gameMgr);
    this.initCrystals();
    initPortalEntity(gameMgr);
    initEntityBornPos(gameMgr);
  }

  protected initCrystals(): void {
    initMachinesEntity(this.gameMgr);
  }

  /** Passes the figures to systems and HUD, once all of them have been built. */
  protected introduceFigures(): void {
    const { gameMgr } = this;
    gameMgr.overlapSys!.setEntity(EntityMgr.instance.entities);
    gameMgr.overlapSys!.mainRoleIndex = gameMgr.roleEntity!._globalIndex;
    gameMgr.gameViewMgr.initHeadIcons(gameMgr.playerCampEntities);
    gameMgr.gameViewMgr.setPropGridNum(3);
    for (const { memorySystem } of gameMgr.monsterCampEntities) memorySystem?.initAbsorbRoleMState(gameMgr.absortRoleMStates);
    for (const figure of [...gameMgr.playerCampEntities, ...gameMgr.CallRobotCampEntities]) giveOwnSkills(figure);
    this.giveHands();
  }

  override startCheckObj(): void {
    super.startCheckObj();
    this.tools?.startCheckEntityAction();
  }

  protected override onDeveloperKeys(way: number | undefined): void {
    this.tools?.onKeyBoard(way);
  }

  // ---- Crystals, grail and gate

  /** Lets the grail's water rise with each full crystal. With the last one, the grail can open the gate. */
  private check(): void {
    const full = countFullCrystals(this.gameMgr);
    if (full !== this.isplay) {
      raiseWater(this.gameMgr, this.isplay, full);
      this.isplay = full;
    }
    const isAllFull = GameConst.debug_oneJewelToOpenDoor || areAllFull(this.gameMgr);
    // The cutscene would brighten the screen again while it turns black.
    if (!isAllFull || this.gameMgr.night.isDecided || this.isGrailShotHeld()) return;
    timer.clear(this, this.check);
    void this.showGrail();
  }

  /** Whether the cutscene must wait, because the player is still looking at the crystal. */
  protected isGrailShotHeld(): boolean {
    return false;
  }

  protected abstract grailShot(): GrailShot;

  /** Fades to black, shows the full grail, and returns to the match even after an error. */
  async showGrail(shot = this.grailShot()): Promise<void> {
    const { night } = this.gameMgr;
    night.isGrailFull = true;
    night.shots.add('dark');
    try {
      await this.lookAtGrail(shot);
    } catch (error) {
      console.error('结束动画错误', error);
    }
    this.changeToMainCamera();
    if (shot.replacesMusic) {
      this.startHum(shot);
      SoundMgr.instance.stopBGM();
    }
    this.hearGrail();
    timer.loop(HUM_MS, this, this.hearGrail);
  }

  private async lookAtGrail(shot: GrailShot): Promise<void> {
    const { curMap } = this.gameMgr.mapMgr;
    for (const node of [curMap.glow, curMap.endAniSp]) if (node) node.active = true;
    await this.fade(true, { ms: 300, delayMs: 50 });
    this.changeToDoorCamera();
    SoundMgr.instance.playSoundByName(shot.sound);
    await this.fade(false, { ms: 400, delayMs: 50 });
    this.gameMgr.gameViewMgr.setTipsLimitTime(true, shot.tip, shot.tipMs);
    if (!shot.replacesMusic) this.startHum(shot);
    await timeOnce(SHOT_MS, this);
  }

  private startHum({ loop }: GrailShot): void {
    this.transferGateChannel = SoundMgr.instance.loopSound(loop);
  }

  /** Updates the volume of the grail's hum by the distance. */
  private hearGrail(): void {
    const { portal } = this.gameMgr.mapMgr.curMap;
    if (portal && this.transferGateChannel) this.transferGateChannel.volume = SoundMgr.instance.loudnessAt(portal.transform.position);
  }

  /** Fades to black or back. It waits by a timer of the match, which nothing else can interrupt. */
  protected fade(isIn: boolean, fade: Required<Fade>): Promise<void> {
    void UIMgr.playDarkPageAni(isIn, fade);
    return timeOnce(fade.ms + fade.delayMs, this);
  }

  /** Shows the grail. Meanwhile all figures are hidden. */
  changeToDoorCamera(): void {
    const { gameMgr } = this;
    const { curMap } = gameMgr.mapMgr;
    gameMgr.night.shots.add('grail');
    for (const { sp } of [...gameMgr.playerCampEntities, ...gameMgr.monsterCampEntities]) sp.active = false;
    curMap.changeToCamera(curMap.endAniCamera);
  }

  changeToMainCamera(): void {
    const { gameMgr } = this;
    for (const hider of gameMgr.playerCampEntities) this.wakeHider(hider);
    if (!GameConst.debug_noBoss) for (const monster of gameMgr.monsterCampEntities) if (monster.checkOb) wake(monster);
    for (const shot of ['dark', 'grail'] as const) gameMgr.night.shots.delete(shot);
    this.afterGrail();
  }

  protected afterGrail(): void {}

  /** Lets a hider continue after a cutscene. An AI decides at random whether it's brave enough to run for the gate. */
  protected wakeHider(hider: BaseRoleEntity): void {
    const { stateSystem, attrSystem } = hider;
    if (stateSystem.isInPlay) {
      hider.sp.active = !stateSystem.isHide;
      if (!hider.isPause && rollDecision() <= attrSystem.braveIndex) stateSystem.isBraveExit = true;
    }
    showHowItIs(hider);
  }

  /** Called when a hider has been helped up, or has got out of a circle. */
  protected onRoleTreat(hider: BaseRoleEntity): void {
    hider.bttree.reset();
    Object.assign(hider.stateSystem, { isDead: false, isFall: false, isAbsorb: false });
    hider.stateSystem.removeAbsorbEff();
    hider.bttree.database.setData('AbsorbOrder', null);
    EventMgr.instance.event(EventName.UpdateHeadIcon, hider);
  }

  // ---- The end

  /** Makes sure that the match ends, even if the hunter keeps everybody away from the crystals. */
  protected setEnd(): void {
    const { gameMgr } = this;
    timer.once(this.lateMs, this, () => (gameMgr.night.isLate = true));
    timer.once(LONG_MS, this, () => {
      for (const { stateSystem } of gameMgr.hiderEntities) stateSystem.isBraveExit = true;
    });
  }

  /** Ends the match with this result, which is shown until the screen fades to black. Nothing that happens afterwards changes it. */
  protected async judge(isWin: boolean, tip: string, delayMs: number): Promise<void> {
    if (this.gameMgr.night.isDecided) return;
    this.decide();
    UIMgr.hideTips();
    UIMgr.showTips(tip, delayMs);
    EventMgr.instance.event(EventName.MOVESOUND_END);
    await this.fade(true, { ms: 1500, delayMs });
    this.onGameEnd(isWin);
  }

  /** Makes the result certain, and hides everything that asks the player to act. */
  protected decide(): void {
    const { gameViewMgr: hud, night } = this.gameMgr;
    night.isDecided = true;
    hud.showGameFailView(false);
    hud.setTips(false, '');
  }

  /** Makes crystals easier to fill once few hiders are left. */
  protected makeEasy(alive: number, tip: string): void {
    const { night, roleEntity } = this.gameMgr;
    if (alive > EASY_FROM || night.isEasy) return;
    night.isEasy = true;
    // With a full grail there are no crystals left to fill, and a player who is out can't fill any.
    if (!night.isGrailFull && !roleEntity!.stateSystem.isDead) UIMgr.showTips(tip, EASY_TIP_MS);
  }

  /** Ends the match. Only the first call has an effect. */
  override onGameEnd(isWin: boolean): void {
    const { gameMgr } = this;
    if (gameMgr.curPhase.value === GamePhase.end) return;
    gameMgr.curPhase.value = GamePhase.end;
    AndroidMgr.setBannerVisible(false);
    EventMgr.instance.event(EventName.removeThis);
    endSkillManagers();
    for (const entity of [...gameMgr.playerCampEntities, ...gameMgr.monsterCampEntities, ...gameMgr.CallRobotCampEntities]) {
      entity.attrSystem.removeAllBuff();
      // Also ends skills that continue without their leaf, because they and their victims would be heard during the story.
      entity.bttree.end();
      entity.skillSystem.dropPendingHits();
      entity.setPause(true);
    }
    for (const crystal of gameMgr.machines) crystal.stop();
    // The caller is still in the middle of its update, so the match closes in the next frame.
    void frameOnce(1, this).then(() => this.close(isWin));
  }

  private close(isWin: boolean): void {
    const { gameMgr } = this;
    UIMgr.closeUIWithoutAny(UIConfig.GameView);
    this.stopLoops();
    this.tools?.end();
    timer.clearAll(this);
    timer.clearAll(gameMgr.night);
    // The match may have ended during a shot or a fade, whose code can't brighten the screen any more.
    UIMgr.dropPageAni();
    if (pageMask()?.visible) void UIMgr.playDarkPageAni(false, { ms: 200 });
    this.silence();
    gameMgr.gameViewMgr.hideAll();
    SoundMgr.instance.stopBGM();
    this.settle(isWin);
  }

  /** Computes the result and gives the rewards, then shows the story. */
  protected settle(isWin: boolean): void {
    this.settleProps(isWin);
    const result = this.makeResult(isWin);
    settleMatch(result, this.gameMgr.roleData.cfg.id);
    UserData.instance.PlayGameTimes++;
    this.showStory(isWin, result);
  }

  /** Gives the player the items of the match that weren't used. */
  protected settleProps(_isWin: boolean): void {}
  protected abstract makeResult(isWin: boolean): MatchResult;

  protected showStory(isWin: boolean, result: MatchResult, isBossPattern?: true): void {
    UIMgr.openUI(UIConfig.CGView, { win: isWin, isBossPattern, closeCb: () => UIMgr.openUI(UIConfig.FinishView, result) });
  }

  override onBackIndexView(): void {
    this.silence();
    this.tools?.end();
    endSkillManagers();
    this.exit();
    super.onBackIndexView();
  }

  private silence(): void {
    this.transferGateChannel?.stop();
    this.transferGateChannel = undefined;
    EventMgr.instance.event(EventName.MOVESOUND_END);
    sounds.stopAllSound();
    timer.clearAll(SoundMgr.instance); // sounds that would start a little later
  }
}

function wake(entity: BaseRoleEntity): void {
  entity.sp.active = true;
  entity.resumeAni();
}

/** Plays the animation for the hider's present state, which may have changed during the cutscene. */
function showHowItIs(hider: BaseRoleEntity): void {
  hider.resumeAni();
  if (hider.stateSystem.isAbsorb) hider.playAni(RoleAni.absorb);
  else if (hider.stateSystem.isFall) hider.playAni(RoleAni.fall);
}

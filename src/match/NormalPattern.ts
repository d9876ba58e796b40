import { timer } from '../engine/time/timer.ts';
import { timeOnce } from '../engine/time/waits.ts';
import { MapId } from '../services/config/MapId.ts';
import { UserData } from '../services/UserData.ts';
import { EventMgr } from '../shell/events/EventMgr.ts';
import { EventName } from '../shell/events/EventName.ts';
import { GameConst } from '../shell/GameConst.ts';
import { SoundMgr } from '../shell/SoundMgr.ts';
import { UIConfig } from '../shell/UIConfig.ts';
import { UIMgr } from '../shell/UIMgr.ts';
import type { BaseRoleEntity } from '../world/entity/BaseRoleEntity.ts';
import { GameSystemMgr } from '../world/entity/GameSystemMgr.ts';
import type { BaseMachineEntity } from '../world/objects/BaseMachineEntity.ts';
import type { MemoryState } from '../world/state/MemoryState.ts';
import { PatternType } from '../world/state/PatternType.ts';
import { controlsOf } from './controls.ts';
import type { Deed } from './deeds/Deed.ts';
import { hiderDeeds } from './deeds/hiderDeeds.ts';
import { leaveHiding } from './deeds/LeaveHiding.ts';
import { HiderTools } from './developer/HiderTools.ts';
import { createAIHiders, createPlayerHider, createSeatHider } from './figures/hiders.ts';
import { hiderTree } from './figures/hiderTrees.ts';
import { createPuppet } from './figures/puppet.ts';
import { createBosses, createMinions, createRobots, setPrey } from './figures/seekers.ts';
import { MARKER_SIGHT, MatchPattern } from './MatchPattern.ts';
import { makeResult, type MatchResult } from './MatchResult.ts';
import { carryProps, settleProps } from './normal/carriedProps.ts';
import { GateWatch } from './normal/GateWatch.ts';
import { HelpLines } from './normal/HelpLines.ts';
import { LockHintSystem } from './normal/LockHintSystem.ts';
import { chooseRoster } from './normal/roster.ts';
import { WallSight } from './normal/WallSight.ts';
import { addToFeed, addToFeedAbout } from '../world/state/feed.ts';
import { areAllFull, type GrailShot } from './shared/grail.ts';
import { warmUpEffects } from './shared/warmUpEffects.ts';

/** The time at which the camera moves to the map's start position. */
const CAMERA_START_MS = 700;
const LOSS_MS = 4000;
/** The time for which the player looks at a crystal that they have just filled. */
const LAST_LOOK_MS = 600;

/** The match in which the player hides. Together with three AI hiders, they fill crystals and flee through the gate. */
export class NormalPattern extends MatchPattern {
  static readonly instance = new NormalPattern();
  override readonly type: PatternType = PatternType.Normal;
  override readonly patternId = 1;
  /** Time from the escape to the end of the match. */
  protected readonly leavingMs: number = 2000;
  /** The level of the AI that plays the player's hider, in runs without a player. */
  seatLevel: number | null = null;
  /** Null in the tutorial, where the lesson watches the gate. */
  private gateWatch: GateWatch | null = null;
  /** Whether the player has filled the last crystal. */
  private hasFilledLast = false;
  /** Whether the player is still looking at a crystal that they have just filled. */
  private isLastLook = false;

  protected override get lateMs(): number {
    return (this.gameMgr.mapId === MapId.Forest ? 4.7 : 3.3) * 60_000;
  }

  override initRoleMsg(): void {
    chooseRoster(this.gameMgr, this.patternCfg!);
  }

  // ---- The start

  override startGame(): void {
    const { gameMgr } = this;
    this.hasFilledLast = this.isLastLook = false;
    this.begin();
    timer.once(CAMERA_START_MS, this, this.setStartCamera);
    gameMgr.mapMgr.cameraScript.setTarget(gameMgr.roleEntity!.sp);
    if (!GameConst.IS_CHEAP_PHONE) warmUpEffects(gameMgr);
    this.setEnd();
  }

  override initGameInfo(): void {
    const { gameMgr } = this;
    const { curMap } = gameMgr.mapMgr;
    this.initPlace();
    if (this.seatLevel === null) createPlayerHider(gameMgr, PatternType.Normal);
    else createSeatHider(gameMgr, PatternType.Normal, hiderTree, this.seatLevel);
    createAIHiders(gameMgr, PatternType.Normal, hiderTree);
    createBosses(gameMgr);
    createMinions(gameMgr);
    createRobots(gameMgr);
    setPrey(gameMgr);
    this.gateWatch = new GateWatch(gameMgr, () => void this.escape());
    void curMap.playHiderStart(this);
    this.introduceFigures();
    GameSystemMgr.instance.addSystem(new HelpLines(gameMgr));
    GameSystemMgr.instance.addSystem(new LockHintSystem(gameMgr));
    GameSystemMgr.instance.addSystem(new WallSight(gameMgr));
    carryProps(gameMgr);
  }

  protected override makeTools(): HiderTools {
    return new HiderTools(this.gameMgr, this);
  }

  private setStartCamera(): void {
    const { curMap, cameraScript } = this.gameMgr.mapMgr;
    const [yaw = 180, pitch = 20] = curMap.sceneCfg.roleInitCameraRtParam;
    cameraScript.setCameraPos(yaw, pitch);
  }

  protected override deeds(): Deed[] {
    return hiderDeeds(this.gameMgr);
  }

  /** Marks free hide points near the camera. */
  protected override checkObj(): void {
    const { hidePointMStates, mapMgr, night } = this.gameMgr;
    const eye = mapMgr.camera!.owner.transform.position;
    for (const record of hidePointMStates) {
      record.entity.setV(night.isHunterIn && !record.isSomeControl() && record.entity.checkPos!.distanceToSquared(eye) <= MARKER_SIGHT);
    }
  }

  override watchGate(isOn: boolean): void {
    this.gateWatch?.watch(isOn);
  }

  // ---- No code here calls these: see `tools/lint/kept.txt`

  get isEscapeToPortalState(): boolean { return this.gameMgr.night.isGrailFull; }
  get mainRoleAbsorb(): boolean { return this.gameMgr.roleEntity?.stateSystem.isAbsorb ?? false; }
  canShowStruggleView(): boolean { return controlsOf(this.gameMgr).has('struggle'); }
  onMainRoleBeAbsorb(): boolean { return this.canShowStruggleView(); }
  onRoleExHideSuc(): boolean { return controlsOf(this.gameMgr).has('joystick'); }

  // ---- Crystal and grail

  protected override regEvent(): void {
    this.listen(EventName.CONTROL_MACHINE, this.onControlMachine);
    this.listen(EventName.TIME_OFF_BYHIDE, () => leaveHiding(this.gameMgr.roleEntity!));
    this.listen(EventName.AddRockControl, this.addRockerControl);
    this.listen(EventName.RoleFallDown, this.onRoleFallDown);
    this.listen(EventName.RoleTreat, this.onRoleTreat);
    this.listen(EventName.RoleDead, this.onRoleDead);
    this.listen(EventName.RoleBecomePuppet, this.onRoleBecomePuppet);
    this.listen(EventName.CHECK_PLAYER_CAMP_STATE, this.checkPlayerCampState);
    this.listen(EventName.GAME_END, this.onGameEnd);
  }

  protected onControlMachine(who: BaseRoleEntity, record: MemoryState<BaseMachineEntity>): void {
    if (!who.isMainRole) return;
    this.gameMgr.gameViewMgr.setControlMachineFinishEvent(() => this.onCrystalLeft(who, record), who, record);
  }

  /** Resets the player's tree. The leaf that ends with it frees the crystal. */
  private onCrystalLeft(who: BaseRoleEntity, record: MemoryState<BaseMachineEntity>): void {
    who.bttree.reset();
    this.isLastLook = record.entity.isFull;
    this.hasFilledLast = this.isLastLook && areAllFull(this.gameMgr);
    if (!this.isLastLook) return;
    SoundMgr.instance.playSoundByName('gemInstallSound');
    timer.once(LAST_LOOK_MS, this, () => (this.isLastLook = false));
  }

  protected override isGrailShotHeld(): boolean {
    return this.isLastLook || this.gameMgr.roleEntity!.stateSystem.isControlMachine;
  }

  protected override grailShot(): GrailShot {
    return this.hasFilledLast
      ? { sound: 'portalOpen', tip: '圣杯已经满了，触摸圣杯打开时空禁锢！', tipMs: 3000, loop: 'portalKeep', replacesMusic: true }
      : { sound: 'transferPotal_open', tip: '圣杯已经满了，触摸圣杯开启大门！', tipMs: 3000, loop: 'transferGateOpen' };
  }

  protected override wakeHider(hider: BaseRoleEntity): void {
    if (!hider.isMainRole) return super.wakeHider(hider);
    const { stateSystem, bttree, sp } = hider;
    sp.active = !stateSystem.isDead && !(stateSystem.isHide && bttree.database.getDataByName('TargetHidePoint'));
    hider.resumeAni();
  }

  // ---- Falls, rescues, conversions

  private onRoleFallDown(hider: BaseRoleEntity): void {
    const { gameMgr } = this;
    EventMgr.instance.event(EventName.UpdateHeadIcon, hider);
    if (!hider.isMainRole) {
      addToFeedAbout(gameMgr, hider.roleData.getName(), '已经被击倒');
      return;
    }
    hider.gameInfo.flag_failNoTreat = true;
    addToFeed(gameMgr, { desc: '已经被击倒 ', isself: true, headType: 2 });
    SoundMgr.instance.playSoundByName(gasp(hider), 1);
    gameMgr.gameViewMgr.updatePropBox(hider.propSystem.suitPropEntities);
  }

  protected override onRoleTreat(hider: BaseRoleEntity): void {
    super.onRoleTreat(hider);
    if (!hider.isMainRole) return;
    SoundMgr.instance.stopSoundByName(gasp(hider));
    UserData.instance.dailyStruggleOut++;
  }

  /** Lets a player whose hider is dead go on watching, or leave. */
  private onRoleDead(hider: BaseRoleEntity): void {
    const { gameViewMgr: hud, night } = this.gameMgr;
    if (!hider.isMainRole || night.isDecided) return;
    UIMgr.hideTips();
    hud.showGameFailView(true);
    hud.setGameFailBtnClick(() => void this.giveUp(), this);
  }

  private async giveUp(): Promise<void> {
    this.decide();
    await this.fade(true, { ms: 1500, delayMs: 1000 });
    this.onGameEnd(false);
  }

  private onRoleBecomePuppet(hider: BaseRoleEntity): void {
    if (!hider.isMainRole) addToFeedAbout(this.gameMgr, hider.roleData.getName(), '已经死亡');
    createPuppet(this.gameMgr, hider);
  }

  // ---- The end

  private checkPlayerCampState(): void {
    const { hiderEntities, night } = this.gameMgr;
    const states = hiderEntities.map(({ stateSystem }) => stateSystem);
    const alive = states.filter(state => !state.isDead).length;
    if (states.some(state => state.isUp)) return this.makeEasy(alive, '圣水赐福，加快收集魔法水晶');
    // Fallen hiders can still crawl out through an open gate.
    if (night.gate !== 'open' || states.every(state => !state.isInPlay)) void this.judge(false, '躲藏者失败', LOSS_MS);
  }

  /** Ends the match after the player's escape. */
  protected async escape(): Promise<void> {
    const { gameMgr } = this;
    const { gameViewMgr: hud, mapMgr } = gameMgr;
    const player = gameMgr.roleEntity!;
    hud.showRedScreenEffect(false);
    UIMgr.closeUIWithoutAny(UIConfig.GameView);
    for (const entity of [...gameMgr.playerCampEntities, ...gameMgr.monsterCampEntities]) entity.attrSystem.removeAllBuff();
    EventMgr.instance.off(EventName.RoleFallDown, this, this.onRoleFallDown);
    EventMgr.instance.off(EventName.RoleDead, this, this.onRoleDead);
    this.stopLoops();
    player.stateSystem.isClear = true;
    player.checkOb = false;
    EventMgr.instance.event(EventName.UpdateHeadIcon, player);
    mapMgr.showEffectForTime('ef_role_door_flee', player.sp.transform.position, 1500);
    mapMgr.curMap.playRunningOut();
    SoundMgr.instance.stopSoundByName('portalKeep');
    SoundMgr.instance.playSoundByName('leaveTheCastle');
    timer.once(100, this, () => (player.sp.active = false));
    const door = mapMgr.curMap.scene3d.root.getChildByName('dooref');
    if (door) door.active = false;
    await timeOnce(this.leavingMs, this);
    this.onGameEnd(true);
  }

  protected override settleProps(isWin: boolean): void {
    settleProps(this.gameMgr, isWin);
  }

  protected override makeResult(isWin: boolean): MatchResult {
    const player = this.gameMgr.roleEntity!;
    if (isWin) player.stateSystem.isClear = true;
    SoundMgr.instance.stopSoundByName(gasp(player));
    return makeResult(this.gameMgr, isWin, false);
  }
}

function gasp(hider: BaseRoleEntity): string {
  const { cfg } = hider.roleData;
  return 'gaspInHidingVoice' in cfg ? cfg.gaspInHidingVoice : '';
}

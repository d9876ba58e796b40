import { timer } from '../engine/time/timer.ts';
import { Vector3 } from '../engine/math/Vector3.ts';
import { AndroidMgr } from '../services/AndroidMgr.ts';
import { MapId } from '../services/config/MapId.ts';
import { UserData } from '../services/UserData.ts';
import { EventMgr } from '../shell/events/EventMgr.ts';
import { EventName } from '../shell/events/EventName.ts';
import { GameConst } from '../shell/GameConst.ts';
import type { BaseRoleEntity } from '../world/entity/BaseRoleEntity.ts';
import { GameSystemMgr } from '../world/entity/GameSystemMgr.ts';
import { PatternType } from '../world/state/PatternType.ts';
import { HunterHints } from './catcher/HunterHints.ts';
import { chooseHuntRoster } from './catcher/roster.ts';
import type { Deed } from './deeds/Deed.ts';
import { hunterDeeds } from './deeds/hunterDeeds.ts';
import { HunterTools } from './developer/HunterTools.ts';
import { createAIHiders } from './figures/hiders.ts';
import { preyTree } from './figures/hiderTrees.ts';
import { createPuppet } from './figures/puppet.ts';
import { createMinions, createPlayerBoss, createRobots } from './figures/seekers.ts';
import { MARKER_SIGHT, MatchPattern } from './MatchPattern.ts';
import { makeResult, type MatchResult } from './MatchResult.ts';
import { addToFeed, addToFeedAbout } from '../world/state/feed.ts';
import type { GrailShot } from './shared/grail.ts';
import { warmUpEffects } from './shared/warmUpEffects.ts';

const END_MS = 2000;

/** The match in which the player is the hunter. Four AI hiders fill crystals and flee through the gate. */
export class CatcherPattern extends MatchPattern {
  static readonly instance = new CatcherPattern();
  override readonly type = PatternType.CatcherIII;
  override readonly patternId = 2;
  /** Whether an AI plays the player's hunter, in runs without a player. */
  isSeatTaken = false;

  override initRoleMsg(): void {
    chooseHuntRoster(this.gameMgr, this.patternCfg!);
  }

  // ---- The start

  override startGame(): void {
    const { gameMgr } = this;
    const { mapMgr } = gameMgr;
    this.begin();
    mapMgr.cameraScript.IsEnter = false;
    timer.frameOnce(1, this, this.setFirstView);
    void mapMgr.curMap.catcherstart(this);
    mapMgr.cameraScript.setTarget(gameMgr.roleEntity!.sp, 'boss');
    if (!GameConst.IS_CHEAP_PHONE) warmUpEffects(gameMgr);
    this.setEnd();
  }

  override initGameInfo(): void {
    const { gameMgr } = this;
    this.initPlace();
    const boss = createPlayerBoss(gameMgr, this.isSeatTaken);
    createAIHiders(gameMgr, PatternType.CatcherIII, preyTree, true);
    createMinions(gameMgr, PatternType.CatcherIII);
    createRobots(gameMgr);
    const prey = [...gameMgr.playerCampEntities, ...gameMgr.CallRobotCampEntities];
    boss.hatredSystem!.setTagets(this.isSeatTaken ? prey : gameMgr.playerCampEntities);
    gameMgr.monsterEntities[0]?.hatredSystem!.setTagets(prey);
    this.introduceFigures();
    GameSystemMgr.instance.addSystem(new HunterHints(gameMgr));
  }

  protected override get lateMs(): number {
    return (this.gameMgr.mapId === MapId.Forest ? 4 : 5) * 60_000;
  }

  protected override makeTools(): HunterTools {
    return new HunterTools(this.gameMgr, this);
  }

  /** Places the camera until the opening cutscene starts. */
  private setFirstView(): void {
    const { curMap, camera } = this.gameMgr.mapMgr;
    if (!camera) return;
    camera.owner.transform.position = new Vector3().fromArray(curMap.sceneCfg.bossInitCameraPosition);
    camera.owner.transform.rotationEuler = new Vector3().fromArray(curMap.sceneCfg.bossInitCameraRotation);
  }

  // ---- The hunter's deeds and markers

  protected override deeds(): Deed[] {
    return hunterDeeds(this.gameMgr);
  }

  /** Marks hide points nearby, fallen hiders, and those that the player could hear. */
  protected override checkObj(): void {
    const { gameViewMgr: hud, hidePoints, hiderEntities, roleEntity } = this.gameMgr;
    const boss = roleEntity!;
    const place = boss.sp.transform.position;
    for (const point of hidePoints) point.setV(point.checkPos!.distanceToSquared(place) <= MARKER_SIGHT);
    hiderEntities.forEach((hider, i) => {
      hud.updateFallIndicationPos(i, boss, hider, hider.stateSystem.isFall);
      hud.updateIndicationPos(i, boss, hider, boss.hatredSystem!.isInEarshot[hider._index]!);
    });
  }

  /** Also hides the markers of hiders, which would otherwise stay where they are over a cutscene. */
  override stopCheckObj(): void {
    super.stopCheckObj();
    const { gameViewMgr: hud, hiderEntities, roleEntity } = this.gameMgr;
    hiderEntities.forEach((hider, i) => {
      hud.updateFallIndicationPos(i, roleEntity!, hider, false);
      hud.updateIndicationPos(i, roleEntity!, hider, false);
    });
  }

  // ---- Crystal and grail

  protected override grailShot(): GrailShot {
    return { sound: 'portalOpen', tip: '圣杯已经被充满了,阻止他们！', tipMs: 3000, loop: 'portalKeep' };
  }

  // ---- What happens

  protected override regEvent(): void {
    this.listen(EventName.RoleFallDown, this.onRoleFallDown);
    this.listen(EventName.RoleTreat, this.onRoleTreat);
    this.listen(EventName.RoleBecomePuppet, this.onRoleBecomePuppet);
    this.listen(EventName.RoleDead, this.onRoleDead);
    this.listen(EventName.AddRockControl, this.addRockerControl);
    this.listen(EventName.GAME_END, this.onGameEnd);
    this.listen(EventName.CHECK_PLAYER_CAMP_STATE, this.checkPlayerCampState);
  }

  private onRoleFallDown(hider: BaseRoleEntity): void {
    addToFeed(this.gameMgr, { desc: '你击倒了玩家', name1: hider.roleData.getName(), hasName: true, isself: true, headType: 1 });
    EventMgr.instance.event(EventName.UpdateHeadIcon, hider);
  }

  private onRoleDead(hider: BaseRoleEntity): void {
    EventMgr.instance.event(EventName.UpdateHeadIcon, hider);
  }

  private onRoleBecomePuppet(hider: BaseRoleEntity): void {
    addToFeedAbout(this.gameMgr, hider.roleData.getName(), '已经转化为你的傀儡', 1);
    UserData.instance.dailyConvertPuppetTimes++;
    AndroidMgr.showInsertAd('zbzcp', '转化成功', '转化成功', 'game_zbz', 2002);
    createPuppet(this.gameMgr, hider);
    const left = this.gameMgr.hiderEntities.filter(({ stateSystem }) => stateSystem.isInPlay);
    // The last hider stops fleeing and goes for the gate.
    if (left.length === 1) left[0]!.stateSystem.isBraveExit = true;
  }

  // ---- The end

  private checkPlayerCampState(): void {
    const { hiderEntities, night } = this.gameMgr;
    const states = hiderEntities.map(({ stateSystem }) => stateSystem);
    const dead = states.filter(state => state.isDead).length;
    if (states.some(state => state.isUp)) return this.makeEasy(states.length - dead, '圣水赐福了，必须加快猎杀进度');
    if (night.gate !== 'open') return this.judgeHunt(states.some(state => state.isFall || state.isDead));
    // Once the gate is open, a knocked-down hider may still reach it.
    if (states.every(state => !state.isInPlay)) this.judgeHunt(dead > 0);
  }

  private judgeHunt(isWin: boolean): void {
    void this.judge(isWin, isWin ? '狩猎成功' : '失败', END_MS);
  }

  protected override makeResult(isWin: boolean): MatchResult {
    return makeResult(this.gameMgr, isWin, true);
  }

  protected override showStory(isWin: boolean, result: MatchResult): void {
    super.showStory(isWin, result, true);
  }
}

import { Quaternion } from '../engine/math/Quaternion.ts';
import { Vector3 } from '../engine/math/Vector3.ts';
import { clock } from '../engine/time/clock.ts';
import { Ease } from '../engine/time/ease.ts';
import { timeOnce } from '../engine/time/waits.ts';
import { ConfigMgr } from '../services/config/ConfigMgr.ts';
import { ConfigTables } from '../services/config/ConfigTables.ts';
import { MapId } from '../services/config/MapId.ts';
import { ResLoadMgr } from '../services/resources/ResLoadMgr.ts';
import { UmengPlatform } from '../services/UmengPlatform.ts';
import { UserData } from '../services/UserData.ts';
import { EventName } from '../shell/events/EventName.ts';
import { SoundMgr } from '../shell/SoundMgr.ts';
import { UIConfig } from '../shell/UIConfig.ts';
import { UIMgr } from '../shell/UIMgr.ts';
import type { BaseRoleEntity } from '../world/entity/BaseRoleEntity.ts';
import { MonsterAni, RoleAni } from '../world/entity/clips.ts';
import type { BaseMachineEntity } from '../world/objects/BaseMachineEntity.ts';
import type { MemoryState } from '../world/state/MemoryState.ts';
import { PatternType } from '../world/state/PatternType.ts';
import { createPlayerHider } from './figures/hiders.ts';
import { createRobots, setPrey } from './figures/seekers.ts';
import { Checkpoint } from './guide/Checkpoint.ts';
import { FirstSteps } from './guide/FirstSteps.ts';
import { Flight } from './guide/Flight.ts';
import { createGuideBoss, giveMask, hasMask } from './guide/guideFigures.ts';
import type { GuideLesson } from './guide/GuideLesson.ts';
import { initGuideCrystal, widenHidePoints } from './guide/guidePlaces.ts';
import { chooseGuideRoster } from './guide/roster.ts';
import { guidePlayerTree } from './guide/guideTrees.ts';
import { NormalPattern } from './NormalPattern.ts';
import type { GrailShot } from './shared/grail.ts';

/** The camera's position for the view of the full crystal. */
const BEFORE_CRYSTAL = new Vector3(-37.6, 2, 8.14);
/** The camera's rotation for the view of the full crystal. */
const TO_CRYSTAL = new Quaternion(0, -0.966777, -0.01919, 0.008724927).normalize();
/** The duration of the camera's movement to this view. */
const GLIDE_MS = 500;
const CRYSTAL_MS = 1000;
/** After this many blows the player starts again at the crystal. */
const MOST_HITS = 3;
const DAZED_MS = 1500;
/** How long the hunter still stands after the player can move again. */
const HEAD_START_MS = 500;

/** The tutorial: a small hider's match with hints at each step, which can't be lost. */
export class GuidePattern extends NormalPattern {
  static override readonly instance = new GuidePattern();
  override readonly type = PatternType.Guide;
  private lesson: GuideLesson | null = null;
  private readonly checkpoint = new Checkpoint();
  private hittime = 0;
  protected override readonly leavingMs = 1000;

  override initRoleMsg(): void {
    chooseGuideRoster(this.gameMgr, this.patternCfg!);
  }

  // ---- The start

  override startGame(): void {
    const { gameMgr } = this;
    const { gameViewMgr: hud, mapMgr, roleData } = gameMgr;
    UmengPlatform.onceTrackEvent('tutorial_start');
    UmengPlatform.trackEvent('tutorial_s', { tutorial_s_character: String(roleData.skinId) });
    UIMgr.findUI(UIConfig.GameView)!.active = true;
    this.hittime = 0;
    UserData.instance.isstand = true;
    this.begin();
    hud.view.guideView.showHead(roleData.GammingIconUrl, roleData.getName());
    mapMgr.cameraScript.setTarget(gameMgr.roleEntity!.sp, 'role', { isAtOnce: true });
    this.teach(new FirstSteps(gameMgr));
  }

  override initGameInfo(): void {
    const { gameMgr } = this;
    this.initPlace();
    widenHidePoints(gameMgr);
    createPlayerHider(gameMgr, PatternType.Guide, guidePlayerTree);
    createGuideBoss(gameMgr);
    createRobots(gameMgr);
    setPrey(gameMgr);
    this.introduceFigures();
    giveMask(gameMgr);
    gameMgr.mapMgr.guideBossEntity = this.boss.sp;
  }

  protected override initCrystals(): void {
    initGuideCrystal(this.gameMgr);
  }

  /** The place to which the tutorial leads the player now. */
  get goal(): Vector3 | null {
    return this.lesson?.goal ?? null;
  }

  private get boss(): BaseRoleEntity {
    return this.gameMgr.bossMonsterEntities[0]!;
  }

  /** Starts a lesson, and ends the one before at any point. */
  private teach(lesson: GuideLesson | null): void {
    this.lesson?.end();
    this.lesson = lesson;
    void lesson?.play();
  }

  private flee(isDark = false): void {
    this.teach(new Flight(this.gameMgr, this.checkpoint, isDark, () => void this.escape()));
  }

  // ---- What the player does

  protected override regEvent(): void {
    super.regEvent();
    this.listen(EventName.BossHit, this.onBossHit);
    this.listen(EventName.FOCUS_BACK_CHECK_CONTROL, this.focusBackCheck);
  }

  /** Stores the checkpoint at which the player starts again after the third blow. */
  protected override onControlMachine(who: BaseRoleEntity, record: MemoryState<BaseMachineEntity>): void {
    this.checkpoint.store(who.sp.transform, this.gameMgr.mapMgr.camera!.owner.transform);
    UmengPlatform.onceTrackEvent('xs007');
    super.onControlMachine(who, record);
  }

  protected override grailShot(): GrailShot {
    return { sound: 'transferPotal_open', tip: '次元大门已开启，抓紧时间离开这里！', tipMs: 5000, loop: 'transferGateOpen' };
  }

  /** Shows the full crystal before the screen goes black. */
  override async showGrail(): Promise<void> {
    const { night, mapMgr } = this.gameMgr;
    night.shots.add('dark');
    void mapMgr.cameraScript.moveToFixedPosWithRt(BEFORE_CRYSTAL, TO_CRYSTAL, GLIDE_MS, Ease.linearNone);
    await timeOnce(CRYSTAL_MS, this);
    await super.showGrail();
  }

  /** Starts the lesson in which the hunter appears. */
  protected override afterGrail(): void {
    this.flee();
  }

  private focusBackCheck(): void {
    if (this.isRockerControl) this.addRockerControl();
    if (this.isCameraControl) this.addCameraControl();
  }

  // ---- The hunter's blows

  private onBossHit(): void {
    if (!(this.lesson instanceof Flight)) return;
    this.hittime++;
    if (this.hittime < MOST_HITS) void this.flinch();
    else void this.reviveInTreasure();
  }

  private async flinch(): Promise<void> {
    const { boss } = this;
    const { roleEntity: player, gameViewMgr: hud } = this.gameMgr;
    const { skinCfg } = player!.roleData;
    hud.view.guideView.CountHP(1 - this.hittime / MOST_HITS);
    UserData.instance.isstand = false;
    player!.playAni(RoleAni.hit1, { crossFade: false, restart: true });
    if ('hitSound' in skinCfg) SoundMgr.instance.playSoundByName(skinCfg.hitSound);
    boss.setPause(true);
    boss.playAni(MonsterAni.taunt, { restart: true });
    SoundMgr.instance.playSoundByName('voiceLaughR2001');
    await timeOnce(DAZED_MS, this);
    UserData.instance.isstand = true;
    await timeOnce(HEAD_START_MS, this);
    boss.setPause(false);
  }

  /** Puts the player back to the checkpoint at the crystal, with full health and all items. */
  private async reviveInTreasure(): Promise<void> {
    const { boss, gameMgr } = this;
    const { gameViewMgr: hud, mapMgr } = gameMgr;
    const player = gameMgr.roleEntity!;
    this.teach(null);
    this.hittime = 0;
    gameMgr.night.shots.add('hunter');
    boss.setPause(true);
    boss.bttree.reset();
    boss.bttree.database.setData('MonsterStandBy', true);
    boss.hatredSystem!.resetAllHatredValue();
    await this.fade(true, { ms: 200, delayMs: 24 });
    hud.view.guideView.CountHP(1);
    player.bttree.reset();
    for (const slot of ['TargetHidePoint', 'ExTargetHidePoint', 'SelSkill'] as const) player.bttree.database.setData(slot, null);
    for (const record of gameMgr.hidePointMStates) record.leave(player);
    if (!hasMask(gameMgr)) {
      player.attrSystem.removeAllBuff();
      giveMask(gameMgr);
    }
    hud.showPropBtnAllMask(false);
    mapMgr.cameraScript.clearFixedAni();
    this.checkpoint.restore(player.sp.transform, mapMgr.camera!.owner.transform);
    boss.sp.transform.position = boss.bornPosData.pos;
    boss.sp.transform.rotationEuler = boss.bornPosData.rotation;
    boss.playAni(MonsterAni.stand, { crossFade: false, restart: true });
    this.flee(true);
  }

  // ---- The end

  protected override escape(): Promise<void> {
    this.teach(null);
    UmengPlatform.onceTrackEvent('xs013');
    return super.escape();
  }

  /** Ends the lesson first, because it would continue when the end of the match takes the player out of hiding. */
  override onGameEnd(isWin: boolean): void {
    this.teach(null);
    super.onGameEnd(isWin);
  }

  /** Leads home to the reward, because the tutorial has no result to show. */
  protected override settle(): void {
    const user = UserData.instance;
    user.isstand = true;
    user.guideWinTimes++;
    UmengPlatform.onceTrackEvent('tutorial_end');
    UmengPlatform.trackEvent('tutorial_e', { tutorial_e_time: Math.floor((clock.currTimer - user.startGameTime) / 1000) });
    void this.goHome();
  }

  override onBackIndexView(): void {
    this.teach(null);
    super.onBackIndexView();
  }

  private async goHome(): Promise<void> {
    const { gameMgr } = this;
    await this.fade(true, { ms: 300, delayMs: 100 });
    // Usually these files were loaded during the match.
    await new Promise<void>(done => ResLoadMgr.instance.loadRes(() => done()));
    this.onBackIndexView();
    gameMgr.mapId = MapId.Castle;
    gameMgr.changePattern(PatternType.Normal);
    UIMgr.openUI(UIConfig.IndexView, { isguide: true });
    // On a slow connection a known player's profile may have arrived during the tutorial.
    if (UserData.instance.isnoviciate) giveReward();
    void UIMgr.playDarkPageAni(false, { ms: 200 });
  }
}

/** Gives the reward and marks the tutorial as done. Both happen together, so that a page closed in between doesn't start it again. */
function giveReward(): void {
  const user = UserData.instance;
  const things = ConfigMgr.instance.getCfgValueByKey(ConfigTables.global, 'noviceGuidanceComplete') ?? [];
  const arr = [[user.curSkin, 1], ...things].map(([id = 0, num = 0]) => ({ id, num }));
  if (UIMgr.openUI(UIConfig.GetRewardView, { arr })) user.isnoviciate = false;
}

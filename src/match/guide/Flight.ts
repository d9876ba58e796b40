import { Quaternion } from '../../engine/math/Quaternion.ts';
import { Vector3 } from '../../engine/math/Vector3.ts';
import { Ease } from '../../engine/time/ease.ts';
import { UmengPlatform } from '../../services/UmengPlatform.ts';
import { UIMgr } from '../../shell/UIMgr.ts';
import type { GameManager } from '../GameManager.ts';
import type { Pattern } from '../Pattern.ts';
import { isAtGrail } from '../shared/grail.ts';
import { BossWatch } from './BossWatch.ts';
import type { Checkpoint } from './Checkpoint.ts';
import { hasMask } from './guideFigures.ts';
import { GuideLesson } from './GuideLesson.ts';
import { guideHidePlace } from './guidePlaces.ts';

/** How the hunter is looked at, from before its face. */
const SHOT_ROTATION = new Quaternion(0.1856, -0.0114329608090375, -0.0021602804, -0.982546281521);
const SHOT_MS = 4000;
const CAMERA_MS = 800;
/** It stands there so long before it comes. */
const HEAD_START_MS = 3000;
/** Near the grail nobody needs to hide any more. */
const PAST_HIDING = 10;
const EXIT = new Vector3();
const EXIT_REACH = 3;
const SPRINT_MS = 21_000;

const MASK_ARROW = 9;
const SPRINT_ARROW = 10;
const INTO_HIDING = 11;
const BE_PATIENT = 13;
const COME_OUT = 14;
const TO_THE_GRAIL = 15;
const TO_THE_GATE = 16;
const MASK = 17;
const SPRINT = 18;

/** The hunter comes; the player hides until it has passed, breaks the seal at the grail, and gets out. */
export class Flight extends GuideLesson {
  private readonly watch: BossWatch;

  constructor(
    match: GameManager,
    pattern: Pattern,
    private readonly checkpoint: Checkpoint,
    /** The page is black already. */
    private readonly isDark: boolean,
    private readonly onMainRoleExitSuccess: () => void,
  ) {
    super(match, pattern);
    this.watch = new BossWatch(match);
  }

  async play(): Promise<void> {
    await this.onBossShow();
    void this.wakeBoss();
    void this.teachThings();
    await this.guideOnHide();
    await this.guideToPortal();
    await this.guideToDoor();
    this.onMainRoleExitSuccess();
  }

  override end(): void {
    super.end();
    this.watch.end();
    this.point(MASK, MASK_ARROW, false);
    this.point(SPRINT, SPRINT_ARROW, false);
    this.hud.breathHideBtn(false);
    this.hud.breathGuideTxt(BE_PATIENT, false);
    this.hint(COME_OUT, false);
  }

  private get boss() {
    return this.match.bossMonsterEntities[0]!;
  }

  private get isInHiding(): boolean {
    const { database } = this.player.bttree;
    return database.getDataByName('TargetHidePoint') !== null && database.getDataByName('ExTargetHidePoint') === null;
  }

  // ---- It comes

  private async onBossShow(): Promise<void> {
    const { boss, match, checkpoint } = this;
    const { cameraScript } = match.mapMgr;
    boss.sp.active = boss.checkOb = true;
    match.night.shots.add('hunter');
    match.night.hasSprint = false;
    if (!this.isDark) {
      void UIMgr.playDarkPageAni(true, 300, 50);
      await this.wait(350);
    }
    match.mapMgr.resetCameraMaskAni();
    const face = boss.sp_head!.transform.position;
    face.set(face.x, face.y + 0.6, face.z + 3.5);
    void cameraScript.moveToFixedPosWithRt(face, SHOT_ROTATION, CAMERA_MS, Ease.linearNone);
    void UIMgr.playDarkPageAni(false, 400, 50);
    await this.wait(SHOT_MS);
    void cameraScript.moveToFixedPosWithRt(checkpoint._reviveCamPos, checkpoint._reviveCamRt, CAMERA_MS, Ease.linearNone);
    await this.wait(CAMERA_MS);
    cameraScript.clearFixedAni();
    this.giveControls();
  }

  private giveControls(): void {
    const { night } = this.match;
    this.watch.start();
    night.isHunterIn = true;
    night.shots.delete('hunter');
  }

  private async wakeBoss(): Promise<void> {
    await this.wait(HEAD_START_MS);
    this.boss.bttree.database.setData('MonsterStandBy', false);
    this.boss.setPause(false);
  }

  // ---- The player hides, or has got past it

  private async guideOnHide(): Promise<void> {
    const { hud, match } = this;
    const isPast = () => this.place.distanceTo(match.portal!.checkPos!) <= PAST_HIDING;
    hud.breathHideBtn(true);
    await this.lead(INTO_HIDING, guideHidePlace(match), () => this.isInHiding || isPast());
    hud.breathHideBtn(false);
    if (!this.isInHiding) return;
    UmengPlatform.onceTrackEvent('xs011');
    match.mapMgr.setBossHightLight(true);
    this.hint(BE_PATIENT, true);
    hud.breathGuideTxt(BE_PATIENT, true);
    await this.until(() => !this.isInHiding);
    this.guideOnExHide();
  }

  private guideOnExHide(): void {
    const { hud, match } = this;
    match.mapMgr.setBossHightLight(false);
    hud.breathGuideTxt(BE_PATIENT, false);
    hud.setExitBtnStrongEffect(false);
    this.hint(BE_PATIENT, false);
    this.hint(COME_OUT, false);
  }

  // ---- The way out

  private async guideToPortal(): Promise<void> {
    const { match } = this;
    await this.lead(TO_THE_GRAIL, new Vector3().fromArray(match.portal!.enterPointCfg!.position), () => isAtGrail(match, this.place));
  }

  private async guideToDoor(): Promise<void> {
    const { mapMgr } = this.match;
    const light = mapMgr.showEffect('doorefs', new Vector3(0, 1, 0.5));
    await this.lead(TO_THE_GATE, EXIT, () => this.place.distanceTo(EXIT) <= EXIT_REACH);
    mapMgr.recoverEffect(light);
  }

  // ---- Beside all that: what he carries, and what he can do

  private async teachThings(): Promise<void> {
    const { match, player } = this;
    while (hasMask(match)) {
      const { isInHiding } = this;
      this.point(MASK, MASK_ARROW, !isInHiding);
      await this.until(() => !hasMask(match) || this.isInHiding !== isInHiding);
    }
    this.point(MASK, MASK_ARROW, false);
    await this.wait(SPRINT_MS);
    await this.until(() => !this.isInHiding);
    match.night.hasSprint = true;
    this.point(SPRINT, SPRINT_ARROW, true);
    await this.until(() => player.bttree.database.getDataByName('SelSkill') !== null);
    this.point(SPRINT, SPRINT_ARROW, false);
  }

  /** A finger taps the button, and an arrow leads to it. */
  private point(box: number, arrow: number, isOn: boolean): void {
    this.hint(box, isOn);
    this.hud.playGuideCustomAni(box, isOn);
    this.hud.playGuideAni(arrow, isOn);
  }
}

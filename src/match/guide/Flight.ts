import { Quaternion } from '../../engine/math/Quaternion.ts';
import { Vector3 } from '../../engine/math/Vector3.ts';
import type { Node3D } from '../../engine/scene/Node3D.ts';
import { clock } from '../../engine/time/clock.ts';
import { Ease } from '../../engine/time/ease.ts';
import type { Node2D } from '../../engine/ui/Node2D.ts';
import { UmengPlatform } from '../../services/UmengPlatform.ts';
import { UIMgr } from '../../shell/UIMgr.ts';
import type { GameManager } from '../GameManager.ts';
import { isAtGrail } from '../shared/grail.ts';
import { BossWatch } from './BossWatch.ts';
import type { Checkpoint } from './Checkpoint.ts';
import { hasMask } from './guideFigures.ts';
import { GuideLesson } from './GuideLesson.ts';
import { guideHidePlace } from './guidePlaces.ts';

/** The camera's rotation in the cutscene that shows the hunter's face. */
const SHOT_ROTATION = new Quaternion(0.1856, -0.0114329608090375, -0.0021602804, -0.982546281521);
const SHOT_MS = 4000;
const CAMERA_MS = 800;
/** How long the hunter stands still before it starts. */
const HEAD_START_MS = 3000;
/** Closer to the grail than this, the player no longer needs to hide. In metres. */
const PAST_HIDING = 10;
const EXIT = new Vector3();
const EXIT_REACH = 3;
/** The time from the use of the mask until the player can sprint. */
const SPRINT_MS = 21_000;
/** How long the hint for the mask is shown. It's short, because the player should hide soon. */
const MASK_HINT_MS = 4000;
/** How long the hint for the sprint is shown. */
const SPRINT_HINT_MS = 8000;

const DOOR_ARROW = 8;
const MASK_ARROW = 9;
const SPRINT_ARROW = 10;
const DOOR = 9;
const INTO_HIDING = 11;
const BE_PATIENT = 13;
const COME_OUT = 14;
const TO_THE_GRAIL = 15;
const TO_THE_GATE = 16;
const MASK = 17;
const SPRINT = 18;

/** The second lesson: the player hides until the hunter has passed, opens the gate at the grail, and escapes. */
export class Flight extends GuideLesson {
  private readonly watch: BossWatch;
  /** The light at the gate. */
  private light: Node3D | null = null;

  constructor(
    match: GameManager,
    private readonly checkpoint: Checkpoint,
    /** Whether the screen is already black. */
    private readonly isDark: boolean,
    private readonly onMainRoleExitSuccess: () => void,
  ) {
    super(match);
    this.watch = new BossWatch(match);
  }

  async play(): Promise<void> {
    await this.onBossShow();
    void this.watchHiding();
    void this.teachSprint();
    await this.suggestMask();
    void this.wakeBoss(); // not earlier, because only the next hint tells the player to hide
    await this.guideOnHide();
    await this.guideToPortal();
    await this.guideToDoor();
    this.onMainRoleExitSuccess();
  }

  override end(): void {
    super.end();
    this.watch.end();
    this.hud.breathHideBtn(false);
    this.hud.breathGuideTxt(BE_PATIENT, false);
    this.showWhileHiding(false);
    this.match.mapMgr.recoverEffect(this.light);
  }

  private get boss() {
    return this.match.bossMonsterEntities[0]!;
  }

  private get isInHiding(): boolean {
    const { database } = this.player.bttree;
    return database.getDataByName('TargetHidePoint') !== null && database.getDataByName('ExTargetHidePoint') === null;
  }

  // ---- The hunter appears

  private async onBossShow(): Promise<void> {
    const { boss, match, checkpoint } = this;
    const { cameraScript } = match.mapMgr;
    boss.sp.active = boss.checkOb = true;
    match.night.shots.add('hunter');
    match.night.hasSprint = false;
    if (!this.isDark) {
      void UIMgr.playDarkPageAni(true, { delayMs: 50 });
      await this.wait(350);
    }
    match.mapMgr.toMainCamera(); // the grail's camera may still be active
    match.mapMgr.resetCameraMaskAni();
    const face = boss.sp_head!.transform.position;
    face.set(face.x, face.y + 0.6, face.z + 3.5);
    void cameraScript.moveToFixedPosWithRt(face, SHOT_ROTATION, CAMERA_MS, Ease.linearNone);
    void UIMgr.playDarkPageAni(false, { ms: 400, delayMs: 50 });
    await this.wait(CAMERA_MS + SHOT_MS);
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
    const isSettled = () => this.isInHiding || isPast();
    void this.pointAtDoor(isSettled);
    await this.lead(INTO_HIDING, guideHidePlace(match), isSettled);
    hud.breathHideBtn(false);
    if (!this.isInHiding) return;
    UmengPlatform.onceTrackEvent('xs011');
    const wait = (isOn: boolean) => {
      hud.showGuideTxt(BE_PATIENT, isOn);
      hud.breathGuideTxt(BE_PATIENT, isOn);
    };
    await this.order(wait, () => this.watch.hasGone || !this.isInHiding);
    await this.order(isOn => hud.showGuideTxt(COME_OUT, isOn), () => !this.isInHiding);
  }

  /** Updates what depends on hiding, each time that the player gets into a hide point or leaves it, even too early. */
  private async watchHiding(): Promise<void> {
    for (;;) {
      await this.until(() => this.isInHiding);
      this.showWhileHiding(true);
      await this.until(() => !this.isInHiding);
      this.showWhileHiding(false);
      void this.suggestMask();
    }
  }

  /** Makes the hunter shine through walls while the player hides. Afterwards stops the pulse of the exit button. */
  private showWhileHiding(isHidden: boolean): void {
    this.match.mapMgr.setBossHightLight(isHidden);
    if (!isHidden) this.hud.setExitBtnStrongEffect(false);
  }

  /** Points at the button for hiding while it's shown. */
  private async pointAtDoor(isSettled: () => boolean): Promise<void> {
    const { hide_btn } = this.hud.view;
    while (!isSettled()) {
      await this.until(() => hide_btn.visible || isSettled());
      if (!isSettled()) await this.order(isOn => this.point(DOOR, DOOR_ARROW, isOn), () => !hide_btn.visible || isSettled());
    }
  }

  // ---- The way out

  private async guideToPortal(): Promise<void> {
    const { match } = this;
    await this.lead(TO_THE_GRAIL, new Vector3().fromArray(match.portal!.enterPointCfg!.position), () => isAtGrail(match, this.place));
    UmengPlatform.onceTrackEvent('xs009');
  }

  private async guideToDoor(): Promise<void> {
    this.light = this.match.mapMgr.showEffect('doorefs', new Vector3(0, 1, 0.5));
    await this.lead(TO_THE_GATE, EXIT, () => this.place.distanceTo(EXIT) <= EXIT_REACH);
  }

  // ---- During the lesson: items and skills

  /** Points at the mask if the player still has it. Called when the hunter appears, and after each hiding. */
  private async suggestMask(): Promise<void> {
    if (hasMask(this.match)) await this.suggest(MASK, MASK_ARROW, this.hud.view.propBox, MASK_HINT_MS);
  }

  /** Enables the sprint when the mask's effect is over. */
  private async teachSprint(): Promise<void> {
    await this.until(() => !hasMask(this.match));
    UmengPlatform.onceTrackEvent('xs008');
    await this.wait(SPRINT_MS);
    this.match.night.hasSprint = true;
    await this.suggest(SPRINT, SPRINT_ARROW, this.hud.view.skill_btn, SPRINT_HINT_MS);
  }

  /** Points at a button as soon as it's visible, until the player uses it, but at most for `ms`. */
  private async suggest(box: number, arrow: number, button: Node2D, ms: number): Promise<void> {
    await this.until(() => button.visible);
    const end = clock.currTimer + ms;
    const isTried = () => this.player.bttree.database.getDataByName('SelSkill') !== null;
    await this.order(isOn => this.point(box, arrow, isOn), () => isTried() || !button.visible || clock.currTimer >= end);
  }

  /** Shows or hides a finger that taps the button, and an arrow to it. */
  private point(box: number, arrow: number, isOn: boolean): void {
    this.hud.showGuideTxt(box, isOn);
    this.hud.playGuideCustomAni(box, isOn);
    this.hud.playGuideAni(arrow, isOn);
  }
}

import { Quaternion } from '../../engine/math/Quaternion.ts';
import { Vector3 } from '../../engine/math/Vector3.ts';
import { clock } from '../../engine/time/clock.ts';
import { Ease } from '../../engine/time/ease.ts';
import { ConfigMgr } from '../../services/config/ConfigMgr.ts';
import { UmengPlatform } from '../../services/UmengPlatform.ts';
import { UIMgr } from '../../shell/UIMgr.ts';
import { MachineTriggerState } from '../../world/objects/MachineTriggerState.ts';
import { isAtGrail } from '../shared/grail.ts';
import { GuideLesson } from './GuideLesson.ts';

const GLIDE_MS = 3000;
/** Time before the first hint. */
const LOOK_ROUND_MS = 1300;
/** How long each hint stays after the player has tried it. */
const LEARN_MS = 1500;
const GRAIL_TIP = 5002;
const GRAIL_TIP_MS = 5000;
/** The player counts as having left the crystal when they're farther than this from its reach, in metres. */
const ASTRAY = 2;

const LOOK = 1;
const MOVE = 2;
const TO_THE_GRAIL = 8;
const TO_THE_CRYSTAL = 10;

/** The first lesson: the story, how to look and walk, the grail, and the first crystal. */
export class FirstSteps extends GuideLesson {
  isRockerMove = false;
  isCameraMove = false;

  async play(): Promise<void> {
    UmengPlatform.onceTrackEvent('xs003');
    this.match.night.shots.add('story');
    const behindThePlayer = this.takeCamera();
    await this.tellStory();
    await this.flyIn(behindThePlayer);
    await this.learnToMove();
    await this.SeeGrail();
    await this.StartChekCrystal();
  }

  /** Moves the camera to its waiting place high up in the hall. Returns its rotation from before. */
  private takeCamera(): Quaternion {
    const { cameraScript, camera, curMap } = this.match.mapMgr;
    const { transform } = camera!.owner;
    const rotation = new Quaternion().copy(transform.rotation);
    cameraScript.IsEnter = false;
    transform.position = new Vector3().fromArray(curMap.sceneCfg.entranceInitCameraPosition || []);
    transform.rotationEuler = new Vector3().fromArray(curMap.sceneCfg.entranceInitCameraRotation || []);
    return rotation;
  }

  private async tellStory(): Promise<void> {
    let isTold = false;
    this.hud.showGuideBg(true);
    await this.wait(10);
    void this.hud.showGuideTxtBoard().then(() => (isTold = true));
    await this.until(() => isTold);
    this.hud.hideGuideTxtBoard();
    this.hud.showGuideBg(false);
    void UIMgr.playDarkPageAni(false, { ms: 200, delayMs: 50 });
  }

  private async flyIn(rotation: Quaternion): Promise<void> {
    const { cameraScript } = this.match.mapMgr;
    await this.wait(1000);
    const behind = this.player.sp_head!.transform.position.clone();
    behind.set(behind.x, behind.y + 0.6, behind.z - 2.7);
    void cameraScript.moveToFixedPosWithRt(behind, rotation, GLIDE_MS, Ease.linearNone);
    await this.wait(GLIDE_MS + LOOK_ROUND_MS);
    cameraScript.clearFixedAni();
    cameraScript.IsEnter = true;
  }

  private async learnToMove(): Promise<void> {
    const { hud, match } = this;
    this.way.startSyncFootStep(this.grail);
    match.night.shots.delete('story');
    hud.view.guideView.headbox.visible = true;
    let isTouched = false;
    hud.addCameraOnceMoveEvent(() => (isTouched = true));
    // Keys count as well as the joystick.
    await this.learn(MOVE, () => match.keyBoardInput.rockerPer > 0, isOn => hud.playRockerMoveAni(isOn));
    await this.learn(LOOK, () => isTouched, isOn => hud.playGuideAni(LOOK, isOn));
  }

  private async learn(box: number, isTried: () => boolean, point: (isOn: boolean) => void): Promise<void> {
    let isLearnt = false;
    void this.until(isTried).then(() => this.wait(LEARN_MS)).then(() => (isLearnt = true));
    await this.order(isOn => (this.hud.showGuideTxt(box, isOn), point(isOn)), () => isLearnt);
    this.onTouchEvent(box);
  }

  private onTouchEvent(box: number): void {
    if (box === MOVE) this.isRockerMove = true;
    else this.isCameraMove = true;
    UmengPlatform.onceTrackEvent(box === MOVE ? 'xs004' : 'xs005');
  }

  private get grail(): Vector3 {
    return new Vector3().fromArray(this.match.portal!.enterPointCfg!.position);
  }

  private async SeeGrail(): Promise<void> {
    await this.lead(TO_THE_GRAIL, this.grail, () => isAtGrail(this.match, this.place));
  }

  /** Leads the player to the crystal, again and again until it's full. */
  private async StartChekCrystal(): Promise<void> {
    const crystal = this.match.machines[0]!;
    const place = crystal.checkPos!;
    const isFull = () => crystal.state === MachineTriggerState.triggered;
    const isNear = (beyond = 0) => this.place.distanceTo(place) <= crystal.radius + beyond;
    const isThere = () => isFull() || isNear();
    this.match.night.hasCrystals = true;
    await this.tellOfGrail(place, isThere);
    while (!isFull()) {
      await this.lead(TO_THE_CRYSTAL, place, isThere);
      UmengPlatform.onceTrackEvent('xs006');
      await this.until(() => isFull() || !isNear(ASTRAY));
    }
    this.way.end();
  }

  /** Explains the grail first. In the meantime the way to the crystal is already shown. */
  private async tellOfGrail(crystal: Vector3, isThere: () => boolean): Promise<void> {
    const end = clock.currTimer + GRAIL_TIP_MS;
    const tell = (isOn: boolean) => this.hud.setTipsLimitTime(isOn, ConfigMgr.instance.getannunCiation(GRAIL_TIP), GRAIL_TIP_MS);
    await this.lead(tell, crystal, () => isThere() || clock.currTimer >= end);
  }
}

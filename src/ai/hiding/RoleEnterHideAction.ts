import { Ease } from '../../engine/time/ease.ts';
import { frameOnce, timeOnce } from '../../engine/time/waits.ts';
import { AndroidMgr } from '../../services/AndroidMgr.ts';
import { SoundMgr } from '../../shell/SoundMgr.ts';
import type { BaseHidePointEntity } from '../../world/objects/BaseHidePointEntity.ts';
import { BTDataName } from '../../world/tree/BTDataName.ts';
import { BTStatus } from '../../world/tree/BTStatus.ts';
import { TimedAction } from '../../world/tree/TimedAction.ts';

const DOOR_MS = 100;
const IN_MS = 300;
const CAMERA_MS = 500;
const SETTLED_MS = 100;
/** Of the doors, from when he is in; at rate 1 they open and close so much later. */
const DOORS_MS = 700;
const OPEN_MS = 200;
const CLOSE_MS = 2400;

/** The player gets into a hide point, and looks out of it. */
export class RoleEnterHideAction extends TimedAction {
  private readonly target = this.slot(BTDataName.TargetHidePoint);
  private isIn = false;

  override enter(): void {
    const { entity } = this;
    const point = this.target.value!;
    const { actionNameRole_in, speed } = point.cfg!;
    this.isIn = false;
    point.take(entity);
    entity.checkOb = false;
    entity.sp.transform.rotation = point.camera.owner.transform.rotation;
    void entity.playAniByName(actionNameRole_in, true, undefined, 0, false, false, speed);
    void point.playInAni();
    this.after(DOOR_MS, () => {
      this.mapMgr.cameraScript.markCamPos();
      SoundMgr.instance.playSoundByName('roleHideEnter');
    });
    this.after(IN_MS, () => this.getIn(point));
  }

  override execute(): BTStatus {
    return this.isIn ? BTStatus.Success : BTStatus.Running;
  }

  /** Whoever is in counts as hidden a frame later: until then no hunter strikes at the door. */
  override exit(): void {
    const { entity } = this;
    if (this.isIn) void frameOnce(2, entity).then(() => (entity.checkOb = true));
    else entity.checkOb = true;
  }

  private getIn(point: BaseHidePointEntity): void {
    const { match, mapMgr } = this;
    const { speed } = point.cfg!;
    this.isIn = true;
    if (!match.monsterCampEntities[0]?.isPause) mapMgr.cameraScript.markCamPos();
    mapMgr.playCameraMaskAni(true);
    SoundMgr.instance.playSoundByName('openCupboardSound', DOORS_MS + OPEN_MS / speed);
    SoundMgr.instance.playSoundByName('closeCupboardSound', DOORS_MS + CLOSE_MS / speed);
    void this.lookOut(point);
  }

  /** Goes on while he is hidden already. Whoever needs the camera meanwhile breaks it off. */
  private async lookOut({ camera }: BaseHidePointEntity): Promise<void> {
    const { entity } = this;
    const { cameraScript } = this.mapMgr;
    const { position, rotation } = camera.owner.transform;
    cameraScript.clearFixedAni();
    cameraScript.removeControl();
    await cameraScript.moveToFixedPosWithRt(position, rotation, CAMERA_MS, Ease.linearNone);
    await timeOnce(SETTLED_MS, entity);
    if (!entity.stateSystem.isHide) return;
    AndroidMgr.showInsertAd('dczcp', '躲藏成功', '躲藏成功', 'game_dcz', 1001);
    cameraScript.addCampRtControl();
  }
}

import { Vector3 } from '../../engine/math/Vector3.ts';
import { RoleAni } from '../../world/entity/clips.ts';
import { faceDirection } from '../../world/entity/facing.ts';
import { NavMeshMgr } from '../../world/nav/NavMeshMgr.ts';
import { BTDataName } from '../../world/tree/BTDataName.ts';
import { BTStatus } from '../../world/tree/BTStatus.ts';
import { WalkAction } from '../common/WalkAction.ts';

const SPEED = -0.06;

const look = new Vector3();

/** Makes the player's figure walk to the hide point by itself, in the tutorial. */
export class RoleMoveToHidePointAction extends WalkAction {
  private readonly hidePoint = this.slot(BTDataName.TargetHidePoint);

  override enter(): void {
    const { slotInSp } = this.hidePoint.value!;
    this.entity.gameInfo.flag_tryHiding = true;
    this.entity.playAni(RoleAni.run);
    this.legs.setOut(() => NavMeshMgr.instance.findStaticPathASync(this.entity.sp.transform.position, slotInSp.transform.position));
  }

  override execute(): BTStatus {
    if (this.legs.isAsking) return BTStatus.Running;
    const { transform } = this.entity.sp;
    const { slotInSp } = this.hidePoint.value!;
    faceDirection(slotInSp.transform, look).add(transform.position);
    if (this.legs.walk(SPEED, look)) return BTStatus.Running;
    transform.rotation = slotInSp.transform.rotation;
    return BTStatus.Success;
  }

  override exit(): void {
    super.exit();
    this.entity.gameInfo.flag_tryHiding = false;
  }
}

import { Vector3 } from '../../engine/math/Vector3.ts';
import { faceDirection } from '../../world/entity/facing.ts';
import { Legs } from '../../world/nav/Legs.ts';
import { NavMeshMgr } from '../../world/nav/NavMeshMgr.ts';
import type { BaseHidePointEntity } from '../../world/objects/BaseHidePointEntity.ts';
import { BTDataName } from '../../world/tree/BTDataName.ts';
import { BTStatus } from '../../world/tree/BTStatus.ts';
import { CrowdWalker } from '../common/CrowdWalker.ts';
import { WalkAction } from '../common/WalkAction.ts';

const look = new Vector3();

/** Makes a hider run to its hide point, and turn its back to it. */
export class MoveToHidePointAction extends WalkAction {
  protected override readonly legs = new Legs(this, CrowdWalker);
  private readonly target = this.slot(BTDataName.TargetHidePoint);
  private readonly isThere = this.slot(BTDataName.ArriveAtTargetHidePoint);
  private hidePoint!: BaseHidePointEntity;

  override enter(): void {
    const point = (this.hidePoint = this.target.value!);
    this.isThere.value = false;
    this.entity.gameInfo.flag_tryHiding = true;
    this.legs.setOut(() => NavMeshMgr.instance.findDynamicStartPathASync(this.entity.sp, point.sp!.transform.position));
  }

  override execute(): BTStatus {
    const { legs, entity } = this;
    const { transform } = this.hidePoint.slotInSp;
    if (legs.isAsking) {
      this.stand();
      return BTStatus.Running;
    }
    faceDirection(transform, look).add(entity.sp.transform.position);
    // Without a path, the hider gets in from where it is, so that it doesn't just stand in front of the hunter.
    if (!this.run(look)) {
      entity.sp.transform.rotation = transform.rotation;
      this.isThere.value = true;
      this.stand();
    }
    return BTStatus.Running;
  }

  override exit(): void {
    super.exit();
    this.entity.gameInfo.flag_tryHiding = false;
  }
}

import { NavMeshMgr } from '../../world/nav/NavMeshMgr.ts';
import { Utils3D } from '../../shell/three/Utils3D.ts';
import { BTStatus } from '../../world/tree/BTStatus.ts';
import { WalkAction } from '../common/WalkAction.ts';

/**
 * Makes a hunter that is too close to its target for a blow step back, to a point of its patrol on the far side of the
 * target.
 */
export class BackOffAction extends WalkAction {
  override enter(): void {
    this.legs.setOut(() => {
      const { hatredSystem, skillSystem, sp } = this.entity;
      const target = hatredSystem!.target;
      return target && NavMeshMgr.instance.findDynamicStartPathASync(sp, skillSystem.getFarUseSkillPoint(target) ?? Utils3D.ZeroV3);
    });
  }

  override execute(): BTStatus {
    this.legs.hunt();
    return BTStatus.Running;
  }
}

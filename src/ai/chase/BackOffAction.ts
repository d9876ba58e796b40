import { NavMeshMgr } from '../../world/nav/NavMeshMgr.ts';
import { Utils3D } from '../../shell/three/Utils3D.ts';
import { BTStatus } from '../../world/tree/BTStatus.ts';
import { WalkAction } from '../common/WalkAction.ts';

/** A hunter makes room for a blow: it goes to a point of its rounds on the far side of whom it's after. */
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

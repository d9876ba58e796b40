import { turnTo } from '../../world/entity/facing.ts';
import { NavMeshMgr } from '../../world/nav/NavMeshMgr.ts';
import { RoleType } from '../../world/state/RoleType.ts';
import { BTDataName } from '../../world/tree/BTDataName.ts';
import { BTStatus } from '../../world/tree/BTStatus.ts';
import { headOf } from '../common/figures.ts';
import { WalkAction } from '../common/WalkAction.ts';

/** The time for which the hunter only stares at the hide point. */
const STARE_MS = 1500;

/** Makes a hunter come to the hide point in which the player sits, and look in. */
export class ScareHiderAction extends WalkAction {
  private isLook = false;

  override enter(): void {
    this.isLook = false;
    const { entity } = this;
    const point = entity.hatredSystem!.target?.bttree.database.getDataByName(BTDataName.TargetHidePoint);
    const slot = entity.roleData.type === RoleType.Boss ? point?.Slot_boss_2 : point?.Slot_boss_1;
    this.legs.setOut(() => slot && NavMeshMgr.instance.findDynamicStartPathASync(entity.sp, slot.transform.position));
  }

  override execute(): BTStatus {
    const { legs } = this;
    if (legs.hasWay) legs.hunt({ onArrive: () => {} });
    if (!legs.hasWay && !legs.isAsking) this.look();
    return BTStatus.Running;
  }

  private look(): void {
    const { entity } = this;
    entity.stateSystem.isMove = false;
    const target = entity.hatredSystem!.target;
    if (target) turnTo(entity.sp.transform, headOf(target));
    if (this.isLook) return;
    this.isLook = true;
    entity.playAniByName('stand');
    this.after(STARE_MS, () => entity.playAniByName('look'));
  }
}

import { BaseRoleAction } from '../../world/tree/BaseRoleAction.ts';
import { BTDataName } from '../../world/tree/BTDataName.ts';
import { BTStatus } from '../../world/tree/BTStatus.ts';

/** Chooses a hide point for a fleeing hider, and reserves it. */
export class SelectHidePointAction extends BaseRoleAction {
  private readonly hidePoint = this.slot(BTDataName.TargetHidePoint);

  override execute(): BTStatus {
    const { entity, match, hidePoint } = this;
    const memory = entity.memorySystem!;
    if (hidePoint.value) {
      const { _index } = hidePoint.value;
      match.hidePointMStates[_index]!.removeLockArr(entity._index);
      memory.selfHidePointMState[_index]!.removeLockArr(entity._index);
    }
    hidePoint.value = memory.getHidePoint() ?? null;
    return BTStatus.Running;
  }
}

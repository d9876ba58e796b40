import { EventMgr } from '../../shell/events/EventMgr.ts';
import { EventName } from '../../shell/events/EventName.ts';
import { RoleAni } from '../../world/entity/clips.ts';
import { TURN, turnTo } from '../../world/entity/facing.ts';
import type { BaseMachineEntity } from '../../world/objects/BaseMachineEntity.ts';
import { BaseRoleAction } from '../../world/tree/BaseRoleAction.ts';
import { BTDataName } from '../../world/tree/BTDataName.ts';
import { BTStatus } from '../../world/tree/BTStatus.ts';

/** Marks a crystal as in use while the player works on it. The timing game that fills it runs in the HUD. */
export class RoleControlMachineAction extends BaseRoleAction {
  private readonly target = this.slot(BTDataName.TargetMahine);
  private crystal: BaseMachineEntity | null = null;

  override enter(): void {
    const { entity, match } = this;
    const crystal = (this.crystal = this.target.value!);
    crystal.take(entity);
    entity.resetAni();
    entity.playAni(RoleAni.gems_mount);
    entity.stateSystem.isControlMachine = true;
    EventMgr.instance.event(EventName.CONTROL_MACHINE, [entity, match.machineMStates[crystal._index]!]);
  }

  override execute(): BTStatus {
    const sp = this.crystal?.sp;
    if (sp) turnTo(this.entity.sp.transform, sp.transform.position, TURN);
    return BTStatus.Running;
  }

  /** Runs in all cases: if the player has left, was hit or fell, and if the match is over. */
  override exit(): void {
    const { entity, crystal } = this;
    entity.stateSystem.isControlMachine = false;
    this.target.value = this.crystal = null;
    if (!crystal) return;
    crystal.leave(entity);
  }
}

import { EventMgr } from '../../shell/events/EventMgr.ts';
import { EventName } from '../../shell/events/EventName.ts';
import { RoleAni } from '../../world/entity/clips.ts';
import { turnTo } from '../../world/entity/facing.ts';
import { MachineTriggerState } from '../../world/objects/MachineTriggerState.ts';
import { BaseRoleAction } from '../../world/tree/BaseRoleAction.ts';
import { BTDataName } from '../../world/tree/BTDataName.ts';
import { BTStatus } from '../../world/tree/BTStatus.ts';

const TURN = 0.18;
const FULL = 1000;

/** The player stands at a crystal. The game that fills it is the HUD's. */
export class RoleControlMachineAction extends BaseRoleAction {
  private readonly crystal = this.slot(BTDataName.TargetMahine);

  override enter(): void {
    const { entity, match } = this;
    const record = match.machineMStates[this.crystal.value!._index]!;
    record.addLockArr(entity._index);
    entity.resetAni();
    void entity.playAni(RoleAni.gems_mount, true);
    entity.stateSystem.isControlMachine = true;
    EventMgr.instance.event(EventName.CONTROL_MACHINE, [entity, record]);
  }

  override execute(): BTStatus {
    const sp = this.crystal.value?.sp;
    if (sp) turnTo(this.entity.sp.transform, sp.transform.position, TURN);
    return BTStatus.Running;
  }

  override exit(): void {
    const { entity, match, hud } = this;
    const crystal = this.crystal.value;
    // Over a full crystal the last blow is still being shown. Whoever shows it gives the player back his hands.
    if ((crystal?.waterPro ?? 0) < FULL) {
      entity.stateSystem.isControlMachine = false;
      hud.showRocker(true);
    }
    if (!crystal) return;
    // Somebody else may have been quicker, and still works on it.
    if (crystal.byControlEntity === entity) crystal.state = crystal.waterPro >= FULL ? MachineTriggerState.triggered : MachineTriggerState.StandBy;
    match.machineMStates[crystal._index]!.removeControls(entity._index);
    match.machineMStates[crystal._index]!.removeLockArr(entity._index);
    this.crystal.value = null;
  }
}

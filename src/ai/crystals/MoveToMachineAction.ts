import type { BaseMachineEntity } from '../../world/objects/BaseMachineEntity.ts';
import { MachineTriggerState } from '../../world/objects/MachineTriggerState.ts';
import { turnTo } from '../../world/entity/facing.ts';
import { Legs } from '../../world/nav/Legs.ts';
import { NavMeshMgr } from '../../world/nav/NavMeshMgr.ts';
import { BTDataName } from '../../world/tree/BTDataName.ts';
import { BTStatus } from '../../world/tree/BTStatus.ts';
import { CrowdWalker } from '../common/CrowdWalker.ts';
import { WalkAction } from '../common/WalkAction.ts';

const REACH = 1.5;
const SAME_FLOOR = 1;

/**
 * Makes an AI hider go to its crystal. Chooses one first if necessary. There may turn out to be no crystal at the
 * chosen place.
 */
export class MoveToMachineAction extends WalkAction {
  protected override readonly legs = new Legs(this, CrowdWalker);
  private readonly crystal = this.slot(BTDataName.TargetMahine);
  private readonly isThere = this.slot(BTDataName.ArriveAtTargetMachine);

  override enter(): void {
    const crystal = (this.crystal.value ??= this.entity.memorySystem!.getMachinePoint() ?? null);
    this.isThere.value = false;
    this.legs.setOut(() => crystal?.sp && NavMeshMgr.instance.findDynamicStartPathASync(this.entity.sp, crystal.sp.transform.position));
  }

  override execute(): BTStatus {
    const crystal = this.crystal.value;
    if (!crystal?.sp) return BTStatus.Fail;
    if (this.isAt(crystal)) return this.arrive(crystal);
    if (!this.legs.hasWay) this.stand();
    else if (!this.run(crystal.sp.transform.position)) return this.arrive(crystal);
    return BTStatus.Running;
  }

  private isAt({ sp }: BaseMachineEntity): boolean {
    const here = this.entity.sp.transform.position;
    const there = sp!.transform.position;
    return here.distanceTo(there) <= REACH && Math.abs(here.y - there.y) < SAME_FLOOR;
  }

  private arrive(crystal: BaseMachineEntity): BTStatus {
    if (crystal.ismachine) {
      turnTo(this.entity.sp.transform, crystal.sp!.transform.position);
      this.isThere.value = true;
    } else {
      // There's no crystal at this place, and the hider remembers that.
      this.entity.memorySystem!.selfMachineMState[crystal._index]!.machineState = MachineTriggerState.triggered;
      this.crystal.value = null;
    }
    return BTStatus.Success;
  }
}

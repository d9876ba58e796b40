import { NavMeshMgr } from '../../world/nav/NavMeshMgr.ts';
import { BTDataName } from '../../world/tree/BTDataName.ts';
import { BTStatus } from '../../world/tree/BTStatus.ts';
import { distanceBetween } from '../common/figures.ts';
import { PLAN_FRAMES, WalkAction } from '../common/WalkAction.ts';
import { isCaught, isGuarded } from './dangers.ts';

const AT_HAND = 1;
/** At the end of its way this is near enough too. */
const IN_REACH = 1.6;
/** As long as a hunter stands by the fallen, nobody comes nearer. */
const SAFE = 10;

/** An AI hider comes for a fallen teammate, waits at a distance while he is guarded, and gives up when it's hunted down itself. */
export class MoveToTreatAction extends WalkAction {
  private readonly target = this.slot(BTDataName.TreatTarget);

  override enter(): void {
    this.legs.setOut(() => this.target.value && NavMeshMgr.instance.findDynamicPathASync(this.entity.sp, this.target.value.sp), PLAN_FRAMES);
  }

  override execute(): BTStatus {
    const teammate = this.target.value;
    if (!teammate?.stateSystem.isInPlay || teammate.stateSystem.isBeTreat || isCaught(this.entity)) {
      this.target.value = null;
      return BTStatus.Success;
    }
    const distance = distanceBetween(this.entity, teammate);
    if (distance < SAFE && isGuarded(teammate, this.entity)) {
      this.stand();
      return BTStatus.Running;
    }
    if (distance <= AT_HAND || (distance <= IN_REACH && !this.legs.hasWay)) return BTStatus.Success;
    if (this.legs.hasWay) this.run(teammate.sp.transform.position);
    else if (!this.legs.isAsking) this.stand();
    return BTStatus.Running;
  }
}

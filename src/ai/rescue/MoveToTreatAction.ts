import { clock } from '../../engine/time/clock.ts';
import type { BaseRoleEntity } from '../../world/entity/BaseRoleEntity.ts';
import { NavMeshMgr } from '../../world/nav/NavMeshMgr.ts';
import { BTDataName } from '../../world/tree/BTDataName.ts';
import { BTStatus } from '../../world/tree/BTStatus.ts';
import { distanceBetween } from '../common/figures.ts';
import { PLAN_FRAMES, WalkAction } from '../common/WalkAction.ts';
import { isCaught, isGuarded, isLured } from './dangers.ts';

const AT_HAND = 1;
/** At the end of its path, this distance to the teammate is close enough. In metres. */
const IN_REACH = 1.6;
/** While a hunter guards the fallen teammate, the helper keeps this distance, in metres. */
const SAFE = 10;
/**
 * How long the helper waits at a distance. Then it comes closer anyway, because a hunter that chases it leaves the
 * fallen hider to the others.
 */
const PATIENCE_MS = 1000;

/**
 * Makes an AI hider go to a fallen teammate. If a hunter guards the place, the hider first waits at a distance, and
 * then lures the hunter away. It gives up if it's about to be caught.
 */
export class MoveToTreatAction extends WalkAction {
  private readonly target = this.slot(BTDataName.TreatTarget);
  private waitedMs = 0;

  override enter(): void {
    this.waitedMs = 0;
    this.legs.setOut(() => this.target.value && NavMeshMgr.instance.findDynamicPathASync(this.entity.sp, this.target.value.sp), PLAN_FRAMES);
  }

  override execute(): BTStatus {
    const teammate = this.target.value;
    if (!teammate?.stateSystem.isInPlay || teammate.stateSystem.isBeTreat || this.isDriven(teammate)) {
      this.target.value = null;
      return BTStatus.Success;
    }
    const distance = distanceBetween(this.entity, teammate);
    if (!this.isBold && distance < SAFE && isGuarded(teammate, this.entity)) {
      this.waitedMs += clock.delta;
      this.stand();
      return BTStatus.Running;
    }
    if (distance <= AT_HAND || (distance <= IN_REACH && !this.legs.hasWay)) return BTStatus.Success;
    if (this.legs.hasWay) this.run(teammate.sp.transform.position);
    else if (!this.legs.isAsking) this.stand();
    return BTStatus.Running;
  }

  private get isBold(): boolean {
    return this.waitedMs >= PATIENCE_MS;
  }

  /** Whether the helper must give up. After it has decided to come closer, only a hunter that turns on it counts. */
  private isDriven(teammate: BaseRoleEntity): boolean {
    return isCaught(this.entity) && (!this.isBold || isLured(this.entity, teammate));
  }
}

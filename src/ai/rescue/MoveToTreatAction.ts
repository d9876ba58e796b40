import { clock } from '../../engine/time/clock.ts';
import type { BaseRoleEntity } from '../../world/entity/BaseRoleEntity.ts';
import { NavMeshMgr } from '../../world/nav/NavMeshMgr.ts';
import { BTDataName } from '../../world/tree/BTDataName.ts';
import { BTStatus } from '../../world/tree/BTStatus.ts';
import { distanceBetween } from '../common/figures.ts';
import { PLAN_FRAMES, WalkAction } from '../common/WalkAction.ts';
import { isCaught, isGuarded, isLured } from './dangers.ts';

const AT_HAND = 1;
/** At the end of its way this is near enough too. */
const IN_REACH = 1.6;
/** While a hunter guards the fallen teammate, it doesn't come nearer than this. */
const SAFE = 10;
/** How long it waits at a distance. Then it comes anyway, because a hunter that chases it leaves the fallen to the others. */
const PATIENCE_MS = 4000;

/**
 * An AI hider goes to a fallen teammate. While a hunter guards the place it waits at a distance for a while, then it lures
 * the hunter away. It gives up when it's about to be caught.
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

  /** Whether it must give up. Once it's bold, it only does so when the hunter turns on it. */
  private isDriven(teammate: BaseRoleEntity): boolean {
    return isCaught(this.entity) && (!this.isBold || isLured(this.entity, teammate));
  }
}

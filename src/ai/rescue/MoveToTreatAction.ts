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
/** As long as a hunter stands by the fallen, nobody comes nearer. */
const SAFE = 10;
/** So long he waits at a distance. Then he comes all the same: a hunter who runs after him leaves the fallen to the others. */
const PATIENCE_MS = 4000;

/**
 * An AI hider comes for a fallen teammate, and gives up when it's hunted down itself. While he is guarded it waits at a
 * distance, and in the end it lures the hunter away.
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

  /** Whoever is bold runs only when the hunter turns on him. */
  private isDriven(teammate: BaseRoleEntity): boolean {
    return isCaught(this.entity) && (!this.isBold || isLured(this.entity, teammate));
  }
}

import { TrapTransMgr } from '../../skill/managers/TrapTransMgr.ts';
import { BTDataName } from '../../world/tree/BTDataName.ts';
import { EntityCondition } from '../../world/tree/EntityCondition.ts';
import type { SeekerMemorySystem } from '../memory/SeekerMemorySystem.ts';

/** What a boss asks itself about those whom it has knocked down. */
export abstract class BossCondition extends EntityCondition {
  /** On the floor; in the circle; on the rope; and whom it would like to have there. */
  protected readonly fallen = this.slot(BTDataName.fallTarget);
  protected readonly absorbed = this.slot(BTDataName.transTarget);
  protected readonly towed = this.slot(BTDataName.tracTarget);
  protected readonly candidate = this.slot(BTDataName.PretracTarget);

  protected get memory(): SeekerMemorySystem {
    return this.entity.memorySystem as SeekerMemorySystem;
  }

  protected get hasCircle(): boolean {
    return Boolean(TrapTransMgr.instance.getTransPos());
  }
}

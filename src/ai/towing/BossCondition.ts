import { TrapTransMgr } from '../../skill/managers/TrapTransMgr.ts';
import { BTDataName } from '../../world/tree/BTDataName.ts';
import { EntityCondition } from '../../world/tree/EntityCondition.ts';
import type { SeekerMemorySystem } from '../memory/SeekerMemorySystem.ts';

/** Base of a boss's conditions about fallen hiders. */
export abstract class BossCondition extends EntityCondition {
  /** Its targets: the hider on the floor, the one in the circle, the one on the rope, and the one to tow next. */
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

import { TrapTransMgr } from '../../skill/managers/TrapTransMgr.ts';
import { BTDataName } from '../../world/tree/BTDataName.ts';
import { EntityCondition } from '../../world/tree/EntityCondition.ts';
import type { SeekerMemorySystem } from '../memory/SeekerMemorySystem.ts';

/** Base class for a boss's conditions about fallen hiders. */
export abstract class BossCondition extends EntityCondition {
  /** The fallen hider that the boss wants to convert. */
  protected readonly fallen = this.slot(BTDataName.fallTarget);
  /** The hider in the conversion circle. */
  protected readonly absorbed = this.slot(BTDataName.transTarget);
  /** The hider on the boss's rope. */
  protected readonly towed = this.slot(BTDataName.tracTarget);
  /** The fallen hider that the boss wants to tow next. */
  protected readonly candidate = this.slot(BTDataName.PretracTarget);

  protected get memory(): SeekerMemorySystem {
    return this.entity.memorySystem as SeekerMemorySystem;
  }

  /** Whether there's a circle to which a hider can still be towed. */
  protected get hasCircle(): boolean {
    return TrapTransMgr.instance.lasts;
  }
}

import { clock } from '../../engine/time/clock.ts';
import type { BaseRoleEntity } from '../../world/entity/BaseRoleEntity.ts';
import type { BaseMachineEntity } from '../../world/objects/BaseMachineEntity.ts';
import { MachineTriggerState } from '../../world/objects/MachineTriggerState.ts';
import type { MemoryState } from '../../world/state/MemoryState.ts';
import { nearestTo } from '../common/figures.ts';

/** A hider closer than this is at the crystal, in metres. */
const AT_CRYSTAL = 3;
/** When the player has waited this long, other hiders leave their crystal even without having missed. */
const OVERDUE_MS = 30_000;
/** When the player has done nothing for this long, the others no longer keep a crystal free. */
const PATIENCE_MS = 45_000;

/** Everything that is needed to find a free crystal for the player. */
export interface Search {
  readonly playerEntities: readonly BaseRoleEntity[];
  readonly machineMState: readonly MemoryState<BaseMachineEntity>[];
}

/**
 * Makes AI hiders leave one crystal to the player, so that the player always finds something to do. Inactive while the
 * player hunts.
 */
export class PlayersCrystal {
  /** The time since which the player has been without a crystal. Null while the player is at one. */
  private idleSince: number | null = null;

  constructor(
    private readonly friend: BaseRoleEntity,
    private readonly search: Search,
  ) {}

  watch(): void {
    if (!this.player || !isSearching(this.player)) this.idleSince = null;
    else this.idleSince ??= clock.currTimer;
  }

  /** The free crystal nearest to the player. The other hiders don't use it. */
  get left(): BaseMachineEntity | undefined {
    return this.isAwaited ? this.nearest(isFree) : undefined;
  }

  /** Whether the player wants to use this crystal: either stands at it, or all are in use and this is the nearest. */
  isThis(crystal: BaseMachineEntity): boolean {
    const { player } = this;
    if (!player) return false;
    if (isAt(player, crystal)) return isSearching(player);
    return this.isAwaited && !this.nearest(isFree) && this.nearest(isOpen) === crystal;
  }

  get isOverdue(): boolean {
    return this.idleSince !== null && clock.currTimer - this.idleSince > OVERDUE_MS;
  }

  private get player(): BaseRoleEntity | undefined {
    const player = this.search.playerEntities.find(({ isMainRole }) => isMainRole);
    return player === this.friend ? undefined : player;
  }

  private get isAwaited(): boolean {
    return this.idleSince !== null && clock.currTimer - this.idleSince <= PATIENCE_MS;
  }

  private nearest(isSo: (crystal: BaseMachineEntity) => boolean): BaseMachineEntity | undefined {
    return nearestTo(this.player!, this.search.machineMState.map(({ entity }) => entity).filter(isSo));
  }
}

const isOpen = ({ ismachine, isFull }: BaseMachineEntity) => ismachine && !isFull;

export const isFree = (crystal: BaseMachineEntity): boolean => isOpen(crystal) && crystal.state === MachineTriggerState.StandBy;

export function isAt({ sp }: BaseRoleEntity, crystal: BaseMachineEntity): boolean {
  return crystal.sp !== null && sp.transform.position.distanceTo(crystal.sp.transform.position) < AT_CRYSTAL;
}

/** Whether a hider is on its feet and has nothing else to do. */
function isSearching({ stateSystem: { isUp, isAbsorb, isHide, isControlMachine } }: BaseRoleEntity): boolean {
  return isUp && !isAbsorb && !isHide && !isControlMachine;
}

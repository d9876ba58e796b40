import { clock } from '../../engine/time/clock.ts';
import type { BaseRoleEntity } from '../../world/entity/BaseRoleEntity.ts';
import type { BaseMachineEntity } from '../../world/objects/BaseMachineEntity.ts';
import { MachineTriggerState } from '../../world/objects/MachineTriggerState.ts';
import type { MemoryState } from '../../world/state/MemoryState.ts';
import { nearestTo } from '../common/figures.ts';

/** Metres: so near he stands at it. */
const AT_CRYSTAL = 3;
/** After so long whoever has the last one makes room, however well he does. */
const OVERDUE_MS = 30_000;
/** Who never comes isn't waited for. */
const PATIENCE_MS = 45_000;

/** Who looks for crystals, and which there are. */
export interface Search {
  readonly playerEntities: readonly BaseRoleEntity[];
  readonly machineMState: readonly MemoryState<BaseMachineEntity>[];
}

/** Friends see to it that the player always finds a crystal to work on. In the hunter's match he is no friend, and they needn't. */
export class PlayersCrystal {
  /** Since when he has had none. */
  private idleSince: number | null = null;

  constructor(
    private readonly friend: BaseRoleEntity,
    private readonly search: Search,
  ) {}

  watch(): void {
    if (!this.player || !isSearching(this.player)) this.idleSince = null;
    else this.idleSince ??= clock.currTimer;
  }

  /** The nearest free one to him. */
  get left(): BaseMachineEntity | undefined {
    return this.isAwaited ? this.nearest(isFree) : undefined;
  }

  /** He has come for this one. Or all are taken, and it's the nearest to him. */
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

/** On his feet, and with nothing else to do. */
function isSearching({ stateSystem: { isUp, isAbsorb, isHide, isControlMachine } }: BaseRoleEntity): boolean {
  return isUp && !isAbsorb && !isHide && !isControlMachine;
}

import type { BaseRoleEntity } from '../../world/entity/BaseRoleEntity.ts';
import type { BaseMachineEntity } from '../../world/objects/BaseMachineEntity.ts';
import type { MemoryState } from '../../world/state/MemoryState.ts';
import { BTDataName } from '../../world/tree/BTDataName.ts';
import { nearestTo } from '../common/figures.ts';
import { isFree } from './PlayersCrystal.ts';

/** Metres: so near he stands at it. */
const AT_CRYSTAL = 3;

interface Match {
  readonly playerEntities: readonly BaseRoleEntity[];
  readonly machineMState: readonly MemoryState<BaseMachineEntity>[];
}

/** Where the player hunts, nobody good at crystals stands idle: if none is free, he takes over from a friend who is worse. */
export class BetterHands {
  constructor(
    private readonly hider: BaseRoleEntity,
    private readonly match: Match,
  ) {}

  /** The one that he takes over: from the worst, and of equals the nearest. */
  get next(): BaseMachineEntity | undefined {
    const choices = this.crystals.filter(crystal => this.takesOver(crystal));
    const worst = Math.max(...choices.map(levelAt));
    return nearestTo(this.hider, choices.filter(crystal => levelAt(crystal) === worst));
  }

  takesOver(crystal: BaseMachineEntity): boolean {
    return isBetter(this.hider, crystal) && !this.crystals.some(isFree);
  }

  /** A better one stands beside him, and waits for his crystal. */
  isAwaitedFor(crystal: BaseMachineEntity): boolean {
    return this.match.playerEntities.some(friend => isBetter(friend, crystal) && isWaitingFor(friend, crystal));
  }

  private get crystals(): BaseMachineEntity[] {
    return this.match.machineMState.map(({ entity }) => entity);
  }
}

/** The lower, the better. */
const levelAt = ({ byControlEntity }: BaseMachineEntity): number => byControlEntity!.AiLevel;

function isBetter({ AiLevel }: BaseRoleEntity, crystal: BaseMachineEntity): boolean {
  return crystal.ismachine && crystal.iscontrol && !crystal.isFull && AiLevel < levelAt(crystal);
}

function isWaitingFor({ bttree, sp, stateSystem }: BaseRoleEntity, crystal: BaseMachineEntity): boolean {
  const isHere = sp.transform.position.distanceTo(crystal.sp!.transform.position) < AT_CRYSTAL;
  return isHere && stateSystem.isAble && bttree.database.getDataByName(BTDataName.TargetMahine) === crystal;
}

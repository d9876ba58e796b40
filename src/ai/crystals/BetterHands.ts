import type { BaseRoleEntity } from '../../world/entity/BaseRoleEntity.ts';
import type { BaseMachineEntity } from '../../world/objects/BaseMachineEntity.ts';
import { BTDataName } from '../../world/tree/BTDataName.ts';
import { nearestTo } from '../common/figures.ts';
import { isAt, isFree, type Search } from './PlayersCrystal.ts';

/** Where the player hunts, nobody good at crystals stands idle: if none is free, he takes over from a friend who is worse. */
export class BetterHands {
  constructor(
    private readonly hider: BaseRoleEntity,
    private readonly search: Search,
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
    return this.search.playerEntities.some(friend => isBetter(friend, crystal) && isWaitingFor(friend, crystal));
  }

  private get crystals(): BaseMachineEntity[] {
    return this.search.machineMState.map(({ entity }) => entity);
  }
}

/** The lower, the better. */
const levelAt = ({ byControlEntity }: BaseMachineEntity): number => byControlEntity!.AiLevel;

function isBetter({ AiLevel }: BaseRoleEntity, crystal: BaseMachineEntity): boolean {
  return crystal.ismachine && crystal.iscontrol && !crystal.isFull && AiLevel < levelAt(crystal);
}

function isWaitingFor(hider: BaseRoleEntity, crystal: BaseMachineEntity): boolean {
  return isAt(hider, crystal) && hider.stateSystem.isAble && hider.bttree.database.getDataByName(BTDataName.TargetMahine) === crystal;
}

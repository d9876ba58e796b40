import type { BaseRoleEntity } from '../entity/BaseRoleEntity.ts';
import type { BaseHidePointEntity } from '../objects/BaseHidePointEntity.ts';
import type { BaseMachineEntity } from '../objects/BaseMachineEntity.ts';
import type { MemoryState } from './MemoryState.ts';

declare module '../entity/BaseRoleEntity.ts' {
  interface RoleParts {
    /** Only AI figures have it. */
    memorySystem?: Memory;
  }
}

type Records<T> = readonly MemoryState<T>[];

/** What an AI figure remembers. Implemented by `MemorySystem`. */
export interface Memory {
  /** Whether a boss chooses its targets by itself. False while the player controls it. */
  isAutoSelAborbTarget: boolean;
  /** The hunter that it flees from, even if that hunter has lost sight of it. */
  beHatredOriginMonster: BaseRoleEntity | null;
  /** What it believes about each crystal, by `_index`. */
  readonly selfMachineMState: Records<BaseMachineEntity>;
  /** What it believes about each hide point, by `_index`. */
  readonly selfHidePointMState: Records<BaseHidePointEntity>;

  // ---- Set at the start of the match: the shared records. The figure keeps its own copies of them.
  setPlayerEntities(hiders: readonly BaseRoleEntity[]): this;
  initMachineMState(records: Records<BaseMachineEntity>): this;
  initHidePointMState(records: Records<BaseHidePointEntity>): this;
  initRoleMState(records: Records<BaseRoleEntity>): this;
  initAbsorbRoleMState(records: Records<BaseRoleEntity>): this;

  // ---- Questions of its tree
  /** The crystal to work on next. The memory may be outdated, so it can turn out to be full. */
  getMachinePoint(): BaseMachineEntity | undefined;
  /** Chooses a hide point to run to, and reserves it. */
  getHidePoint(): BaseHidePointEntity | undefined;
  /** Call it when the figure has left a hide point, so that it won't return there at once. */
  leaveHidePoint(point: BaseHidePointEntity | null): void;
  /** Whether the figure believes that it can still use it. */
  judgeMachine(crystal: BaseMachineEntity): boolean;
  judgeHidePoint(point: BaseHidePointEntity | null): boolean;
  /**
   * Whether an AI hider should leave its crystal to somebody who waits for it: to the player, or, if the player hunts, to
   * a hider who is better at it. `hasMissed`: the figure has already missed there.
   */
  isWanted(crystal: BaseMachineEntity, hasMissed: boolean): boolean;
}

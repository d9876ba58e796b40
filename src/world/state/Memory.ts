import type { BaseRoleEntity } from '../entity/BaseRoleEntity.ts';
import type { BaseHidePointEntity } from '../objects/BaseHidePointEntity.ts';
import type { BaseMachineEntity } from '../objects/BaseMachineEntity.ts';
import type { MemoryState } from './MemoryState.ts';

declare module '../entity/BaseRoleEntity.ts' {
  interface RoleParts {
    /** Of AI figures. */
    memorySystem?: Memory;
  }
}

type Records<T> = readonly MemoryState<T>[];

/** What an AI figure remembers. `MemorySystem` is it. */
export interface Memory {
  /** A boss picks by itself whom it deals with; the player's own boss doesn't. */
  isAutoSelAborbTarget: boolean;
  /** The hunter from which it flees, also when that one has lost it. */
  beHatredOriginMonster: BaseRoleEntity | null;
  /** What it believes of each crystal and hide point, by the thing's `_index`. */
  readonly selfMachineMState: Records<BaseMachineEntity>;
  readonly selfHidePointMState: Records<BaseHidePointEntity>;

  // ---- Told at the start of the match: the records that all share. It makes its own copies of them.
  setPlayerEntities(hiders: readonly BaseRoleEntity[]): this;
  initMachineMState(records: Records<BaseMachineEntity>): this;
  initHidePointMState(records: Records<BaseHidePointEntity>): this;
  initRoleMState(records: Records<BaseRoleEntity>): this;
  initAbsorbRoleMState(records: Records<BaseRoleEntity>): this;

  // ---- Asked by its tree
  /** The crystal to work on next. It may turn out to be full. */
  getMachinePoint(): BaseMachineEntity | undefined;
  /** The hide point to run to. It's claimed with that. */
  getHidePoint(): BaseHidePointEntity | undefined;
  /** It has come out of this one, and won't run back into it at once. */
  leaveHidePoint(point: BaseHidePointEntity | null): void;
  /** Whether it may still go there, as far as it knows. */
  judgeMachine(crystal: BaseMachineEntity): boolean;
  judgeHidePoint(point: BaseHidePointEntity | null): boolean;
  /** Somebody has come for this one to whom it's left once its holder has missed: the player, who needn't wait for that too long, or where he hunts a friend who is better at it. */
  isWanted(crystal: BaseMachineEntity, hasMissed: boolean): boolean;
}

import type { BaseMachineEntity } from '../objects/BaseMachineEntity.ts';
import type { MemoryState } from './MemoryState.ts';

declare module '../entity/BaseRoleEntity.ts' {
  interface RoleParts {
    /** Of AI figures. */
    memorySystem?: Memory;
  }
}

/** What an AI figure remembers. `MemorySystem` is it; add what else is needed below the AI. */
export interface Memory {
  /** What it believes of each crystal, by the crystal's `_index`. */
  readonly selfMachineMState: readonly MemoryState<BaseMachineEntity>[];
}

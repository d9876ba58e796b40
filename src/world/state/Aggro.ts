import type { BaseRoleEntity } from '../entity/BaseRoleEntity.ts';

/** What a hunter feels for those whom it hunts. `HatredSystem` is it; add what else is needed below the AI. */
export interface Aggro {
  /** Whom it's after. */
  target: BaseRoleEntity | null;
  resetAllHatredValue(): void;
}

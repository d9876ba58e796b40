import type { BaseRoleEntity } from '../entity/BaseRoleEntity.ts';

declare module '../tree/BTDataName.ts' {
  interface Blackboard {
    HatredSystem: Aggro;
  }
}

declare module '../entity/BaseRoleEntity.ts' {
  interface RoleParts {
    /** Of hunters and robots. */
    hatredSystem?: Aggro;
  }
}

/** What a hunter feels for those whom it hunts. `HatredSystem` is it; add what else is needed below the AI. */
export interface Aggro {
  /** Whom it's after. */
  target: BaseRoleEntity | null;
  resetAllHatredValue(): void;
}

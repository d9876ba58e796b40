import type { BaseRoleEntity } from '../entity/BaseRoleEntity.ts';
import type { Hud } from './Hud.ts';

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

/** One sense of a hunter. Those whom it watches go by their place in its list. */
export interface Sense {
  /** How much each of them adds to the aggro. */
  readonly hatredValues: readonly number[];
  clearAllValues(index: number): void;
}

/** What a hunter feels for those whom it hunts. `HatredSystem` is it. */
export interface Aggro {
  /** Whom it's after. */
  target: BaseRoleEntity | null;
  /** Whom it watches. Each one's `_index` is its place here, and in the lists below. */
  readonly targets: readonly BaseRoleEntity[];
  readonly totalHatreds: readonly number[];
  readonly disToTargets: readonly number[];
  /** How much higher or lower they stand. */
  readonly heightDiffAbs: readonly number[];
  readonly audiHatreds: Sense;
  /** Also knows who is near enough for a blow, right before its face. */
  readonly visionHatreds: Sense & { readonly targetInAttkCheckRange: readonly boolean[] };
  gameViewMgr: Hud | null;
  /** Begins to watch others; what it felt is forgotten. */
  setTagets(targets: readonly BaseRoleEntity[]): void;
  resetAllHatredValue(): void;
}

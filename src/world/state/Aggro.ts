import type { BaseRoleEntity } from '../entity/BaseRoleEntity.ts';
import type { Hud } from './Hud.ts';

declare module '../tree/BTDataName.ts' {
  interface Blackboard {
    HatredSystem: Aggro;
  }
}

declare module '../entity/BaseRoleEntity.ts' {
  interface RoleParts {
    /** Only hunters and robots have it. */
    hatredSystem?: Aggro;
  }
}

/** One sense of a hunter. Its lists use the same indices as `Aggro.targets`. */
export interface Sense {
  /** What this sense adds to the aggro against each target. */
  readonly hatredValues: readonly number[];
  clearAllValues(index: number): void;
}

/** The aggro of a hunter towards each of its targets. Implemented by `HatredSystem`. */
export interface Aggro {
  /** The figure that it's hunting now. */
  target: BaseRoleEntity | null;
  /** The figures that it watches. A figure's `_index` is its place here and in the lists below. */
  readonly targets: readonly BaseRoleEntity[];
  readonly totalHatreds: readonly number[];
  readonly disToTargets: readonly number[];
  /** Differences in height. */
  readonly heightDiffAbs: readonly number[];
  /** Whether the hunter would hear each target if it made a noise now. */
  readonly isInEarshot: readonly boolean[];
  readonly audiHatreds: Sense;
  /** Vision also knows which targets are near enough for a blow, directly in front of the hunter. */
  readonly visionHatreds: Sense & { readonly targetInAttkCheckRange: readonly boolean[] };
  gameViewMgr: Hud | null;
  /** Sets the targets and clears all values. */
  setTagets(targets: readonly BaseRoleEntity[]): void;
  resetAllHatredValue(): void;
}

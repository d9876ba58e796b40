import type { EffectRow } from '../../services/config/rows/skills.ts';
import type { BaseRoleEntity } from '../entity/BaseRoleEntity.ts';

/** Effects tell a value as such, or as a share of the attacker's strength. */
const OF_ATTACKER = 2;

/** Somebody's skill, as it reaches a figure. A crystal's has no attacker. */
export interface Blow {
  readonly originEntity: BaseRoleEntity | null;
  readonly effectCfgs: readonly EffectRow[];
}

/** What the last effect with a value takes; nothing when it goes by an attacker who isn't there. */
export function strengthOf({ originEntity, effectCfgs }: Blow, effects = effectCfgs): number {
  const effect = effects.findLast(({ effectValueType }) => effectValueType !== 0);
  if (!effect) return 0;
  const value = Number(effect.effectValue1);
  return effect.effectValueType === OF_ATTACKER ? value * (originEntity?.attrSystem.attackPoint ?? 0) : value;
}

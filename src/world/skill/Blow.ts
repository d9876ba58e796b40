import type { EffectRow } from '../../services/config/rows/skills.ts';
import type { BaseRoleEntity } from '../entity/BaseRoleEntity.ts';

/** The `effectValueType` of values that are a share of the attacker's strength; others are plain amounts. */
const OF_ATTACKER = 2;

/** The effect of a skill on a figure. Blows that come from a crystal have no attacker. */
export interface Blow {
  readonly originEntity: BaseRoleEntity | null;
  readonly effectCfgs: readonly EffectRow[];
}

/** The damage of the last effect that has a value. Zero if it depends on an attacker and there is none. */
export function strengthOf({ originEntity, effectCfgs }: Blow, effects = effectCfgs): number {
  const effect = effects.findLast(({ effectValueType }) => effectValueType !== 0);
  if (!effect) return 0;
  const value = Number(effect.effectValue1);
  return effect.effectValueType === OF_ATTACKER ? value * (originEntity?.attrSystem.attackPoint ?? 0) : value;
}

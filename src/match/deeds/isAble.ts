import type { BaseRoleEntity } from '../../world/entity/BaseRoleEntity.ts';

/** On its feet, in play, and not being thrown about. */
export function isAble({ stateSystem, attrSystem }: BaseRoleEntity): boolean {
  const { isFall, isDead, isClear, isAbsorb, beAttackMove } = stateSystem;
  return !(isFall || isDead || isClear || isAbsorb || beAttackMove) && attrSystem.healthPoint > 0;
}

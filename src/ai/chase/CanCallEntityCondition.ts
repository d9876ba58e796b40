import type { SkinMonsterRow } from '../../services/config/rows/characters.ts';
import { GameConst } from '../../shell/GameConst.ts';
import { BuffId } from '../../world/skill/BuffId.ts';
import { BTDataName } from '../../world/tree/BTDataName.ts';
import { EntityCondition } from '../../world/tree/EntityCondition.ts';

/** Whether a boss has a minion that can be called. */
export class CanCallEntityCondition extends EntityCondition {
  private readonly minion = this.slot(BTDataName.CallEntity);
  private readonly isAllowed = this.slot(BTDataName.canCall);

  override check(): boolean {
    if (GameConst.debug_StopCallEntity || !this.isAllowed.value || !this.minion.value?.isPause) return false;
    const { attrSystem, roleData } = this.entity;
    return !attrSystem.hasBuff(BuffId.Chained) && (roleData.skinCfg as SkinMonsterRow).summonSkill.length > 0;
  }
}

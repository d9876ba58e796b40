import { BTDataName } from '../../world/tree/BTDataName.ts';
import { EntityCondition } from '../../world/tree/EntityCondition.ts';

/** All crystals are full, and the grail shines. */
export class EndAniActiveCondition extends EntityCondition {
  private readonly map = this.slot(BTDataName.MapMgr);

  override check(): boolean {
    return this.map.value!.curMap.endAniSp?.active ?? false;
  }
}

import { BTDataName } from '../../world/tree/BTDataName.ts';
import { EntityCondition } from '../../world/tree/EntityCondition.ts';

/** The way out is open, and everybody has seen it. */
export class DoorOpenCondition extends EntityCondition {
  private readonly map = this.slot(BTDataName.MapMgr);

  override check(): boolean {
    const { doorOpen, doorOpenAniPlay } = this.map.value!.curMap;
    return doorOpen && doorOpenAniPlay;
  }
}

import { UserData } from '../../services/UserData.ts';
import { PatternType } from '../../world/state/PatternType.ts';
import { BTDataName } from '../../world/tree/BTDataName.ts';
import { EntityCondition } from '../../world/tree/EntityCondition.ts';

/**
 * Whether the player has released the joystick. In the tutorial it's false while an animation must not be interrupted.
 */
export class RockerIdleCondition extends EntityCondition {
  private readonly input = this.slot(BTDataName.KeyBoradInput);
  private readonly match = this.slot(BTDataName.GameManager);

  override check(): boolean {
    if (!UserData.instance.isstand && this.match.value?.isPattern(PatternType.Guide)) return false;
    return this.input.value!.rockerPer === 0;
  }
}

import { BuffData } from '../../world/skill/BuffData.ts';
import { Trap70080101System } from '../managers/Trap70080101System.ts';

/** The healing aura goes with it. */
export class AuraBuff extends BuffData {
  override exit(): void {
    super.exit();
    Trap70080101System.instance.endOf(this.targetEntity);
  }
}

import { BuffData } from '../../world/skill/BuffData.ts';
import { Trap70080101System } from '../managers/Trap70080101System.ts';

/** The buff of a hider with a healing aura. When it ends, it also ends the aura. */
export class AuraBuff extends BuffData {
  override exit(): void {
    super.exit();
    Trap70080101System.instance.endOf(this.targetEntity);
  }
}

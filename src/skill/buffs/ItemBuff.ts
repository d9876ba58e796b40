import { playSound } from '../reach.ts';
import { WornBuff } from './WornBuff.ts';

/** A buff with a sound at its end. */
export class ItemBuff extends WornBuff {
  override exit(): void {
    super.exit();
    playSound(this.targetEntity, this.cfg.buffEndSound);
  }
}

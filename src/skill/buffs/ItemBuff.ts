import { playSound } from '../reach.ts';
import { WornBuff } from './WornBuff.ts';

/** One hears when it's over. */
export class ItemBuff extends WornBuff {
  override exit(): void {
    super.exit();
    playSound(this.targetEntity, this.cfg.buffEndSound);
  }
}

import { ItemBuff } from './ItemBuff.ts';

/** Makes its holder transparent, and makes hunters forget it. */
export class StealthMask extends ItemBuff {
  override enter(): void {
    super.enter();
    this.veil(true);
  }

  override exit(): void {
    super.exit();
    this.veil(false);
  }

  private veil(isOn: boolean): void {
    this.map.showYsEffect(isOn);
    this.targetEntity.playYsAni(isOn);
  }
}

import { WornBuff } from './WornBuff.ts';

/** Takes some blows in its holder's place. */
export class HotBloodShield extends WornBuff {
  override enter(): void {
    super.enter();
    this.targetEntity.attrSystem.setShieldvalue(Number(this.effects[0]?.effectValue1));
  }
}

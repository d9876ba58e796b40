import { WornBuff } from './WornBuff.ts';

/** Makes crystals easier for its holder: the row says how wide the part of the ring to hit is, for each hit in a row. */
export class CrystalMastery extends WornBuff {
  override enter(): void {
    super.enter();
    this.targetEntity.attrSystem.setAddValue(this.effects[0]?.effectValue1 as number[]);
  }

  override exit(): void {
    super.exit();
    this.targetEntity.attrSystem.resterAddValue();
  }
}

import { WornBuff } from './WornBuff.ts';

/**
 * Makes it easier for its holder to fill crystals. The row defines the width of the perfect zone for each hit in a row.
 */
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

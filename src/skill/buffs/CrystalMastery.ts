import { WornBuff } from './WornBuff.ts';

/** Crystals are kinder to its holder: so wide is the part of the ring that he has to hit, by his hits in a row. */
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

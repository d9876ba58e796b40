import { WornBuff } from './WornBuff.ts';

/** Its holder may dodge whatever comes. */
export class Luck extends WornBuff {
  override enter(): void {
    super.enter();
    const [effect] = this.effects;
    this.targetEntity.attrSystem.setishasbuff701101001(effect?.effectValue1 as number[], effect?.effectValue2 as number[]);
  }

  override exit(): void {
    super.exit();
    this.targetEntity.attrSystem.resterishasbuff701101001();
  }
}

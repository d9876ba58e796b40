import { WornBuff } from './WornBuff.ts';

/** Makes a monster hear only the hider who sang. */
export class Taunted extends WornBuff {
  override enter(): void {
    super.enter();
    this.targetEntity.stateSystem.isbeBuff700601002Index = this.originEntity._index;
  }

  override exit(): void {
    super.exit();
    this.targetEntity.stateSystem.isbeBuff700601002Index = -1;
  }
}

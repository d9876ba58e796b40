import { BuffData } from '../../world/skill/BuffData.ts';

/** The player's boss sees him through walls. An AI boss hears him, wherever he is. */
export class Perceived extends BuffData {
  override enter(): void {
    super.enter();
    this.show(true);
  }

  override exit(): void {
    super.exit();
    this.show(false);
  }

  private show(isSeen: boolean): void {
    if (!this.originEntity.isMainRole) return;
    this.targetEntity.changeMat(isSeen ? 'PerXrayMat' : 'DefaultMat');
    this.map.showTsMask(isSeen);
  }
}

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

  /** The veil stays before the lens as long as there's somebody to be seen. */
  private get isAnotherSeen(): boolean {
    return this.map.gameMgr.playerCampEntities.some(hider => hider !== this.targetEntity && hider.attrSystem.hasBuff(this.cfg.id));
  }

  private show(isSeen: boolean): void {
    if (!this.originEntity.isMainRole) return;
    this.targetEntity.changeMat(isSeen ? 'PerXrayMat' : 'DefaultMat');
    this.map.showTsMask(isSeen || this.isAnotherSeen);
  }
}

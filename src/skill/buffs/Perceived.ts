import { BuffData } from '../../world/skill/BuffData.ts';

/**
 * Reveals its holder to the boss. If the player is the boss, the hider is visible through walls, and an AI boss hears
 * it from anywhere.
 */
export class Perceived extends BuffData {
  override enter(): void {
    super.enter();
    this.show(true);
  }

  override exit(): void {
    super.exit();
    this.show(false);
  }

  /** Whether another hider is also revealed, so that the picture in front of the camera must stay. */
  private get isAnotherSeen(): boolean {
    return this.map.gameMgr.playerCampEntities.some(hider => hider !== this.targetEntity && hider.attrSystem.hasBuff(this.cfg.id));
  }

  private show(isSeen: boolean): void {
    if (!this.originEntity.isMainRole) return;
    this.targetEntity.changeMat(isSeen ? 'PerXrayMat' : 'DefaultMat');
    this.map.showTsMask(isSeen || this.isAnotherSeen);
  }
}

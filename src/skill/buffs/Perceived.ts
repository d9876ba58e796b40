import type { BaseRoleEntity } from '../../world/entity/BaseRoleEntity.ts';
import { BuffData } from '../../world/skill/BuffData.ts';

/**
 * Reveals its holder to the boss. If the player is the boss, the hider is visible through walls, and an AI boss hears
 * it from anywhere.
 */
export class Perceived extends BuffData {
  override enter(): void {
    super.enter();
    this.show();
  }

  override exit(): void {
    super.exit();
    this.show();
  }

  /** Shows the player's boss which hiders are revealed now. At the end this buff has already been removed from the hider. */
  private show(): void {
    if (!this.originEntity.isMainRole) return;
    const isSeen = ({ attrSystem }: BaseRoleEntity) => attrSystem.hasBuff(this.cfg.id);
    this.targetEntity.changeMat(isSeen(this.targetEntity) ? 'PerXrayMat' : 'DefaultMat');
    this.map.showTsMask(this.match.playerCampEntities.some(isSeen));
  }
}

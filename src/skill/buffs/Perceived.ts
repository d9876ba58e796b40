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

  /** Also called at the end, when this buff isn't among the hider's buffs any more. Others may still be revealed. */
  private show(): void {
    if (!this.originEntity.isMainRole) return;
    const isSeen = ({ attrSystem }: BaseRoleEntity) => attrSystem.hasBuff(this.cfg.id);
    this.targetEntity.changeMat(isSeen(this.targetEntity) ? 'PerXrayMat' : 'DefaultMat');
    this.map.showTsMask(this.match.playerCampEntities.some(isSeen));
  }
}

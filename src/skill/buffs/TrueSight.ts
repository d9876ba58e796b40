import type { LookKey } from '../../world/materials/MaterialCache.ts';
import { BuffData } from '../../world/skill/BuffData.ts';

/** Shows its holder all monsters through walls. */
export class TrueSight extends BuffData {
  override enter(): void {
    super.enter();
    this.showMonsters('XRayMat');
  }

  override exit(): void {
    super.exit();
    this.showMonsters('DefaultMat');
  }

  private showMonsters(look: LookKey): void {
    for (const monster of this.match.monsterCampEntities) monster.changeMat(look);
  }
}

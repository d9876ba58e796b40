import type { LookKey } from '../../world/materials/MaterialCache.ts';
import { BuffData } from '../../world/skill/BuffData.ts';

/** Walls hide no monster from its holder. */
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

import type { LookKey } from '../../world/materials/MaterialCache.ts';
import { WornBuff } from './WornBuff.ts';

/**
 * Makes crystals visible through walls for the player, and shows where each monster is. AI hiders only check for it
 * when they choose a crystal.
 */
export class ReasoningBuff extends WornBuff {
  override enter(): void {
    super.enter();
    this.showCrystals('PerXrayMat');
  }

  override update(): void {
    super.update();
    this.showMonsters(true);
  }

  override exit(): void {
    super.exit();
    this.showMonsters(false);
    this.showCrystals('DefaultMat');
  }

  private showMonsters(isOn: boolean): void {
    const { targetEntity: player, match } = this;
    if (!player.isMainRole) return;
    for (const monster of match.monsterCampEntities) match.gameViewMgr.setTipIconAlphainHide(isOn, player, monster, isOn, isOn);
  }

  /** Changes the material of shards and body, but not of the body's first part, its glow. Decoys have no parts. */
  private showCrystals(look: LookKey): void {
    if (!this.targetEntity.isMainRole) return;
    for (const crystal of this.match.machines) {
      const [shards, body] = crystal.sp?.children ?? [];
      for (const part of [...(shards?.children ?? []), ...(body?.children.slice(1) ?? [])]) crystal.changeMat(look, part);
    }
  }
}

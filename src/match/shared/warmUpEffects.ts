import { Vector3 } from '../../engine/math/Vector3.ts';
import { ConfigMgr } from '../../services/config/ConfigMgr.ts';
import { prefabUrl } from '../../services/config/resourcePaths.ts';
import type { SkinMonsterRow } from '../../services/config/rows/characters.ts';
import type { MatchState } from '../../world/state/MatchState.ts';

const OUT_OF_SIGHT = new Vector3(0, 0, 35);
const SHOWN_MS = 500;
const GHOSTS = 3;

/**
 * Shows the effects of hunters' attacks, and the player's after-images, once out of sight, so that their first real use
 * doesn't stall.
 */
export function warmUpEffects({ mapMgr, monsterCampEntities, roleData, playerCampEntities }: MatchState): void {
  const blows = monsterCampEntities.flatMap(({ roleData }) => [...(roleData.skinCfg as SkinMonsterRow).normalAttack, ...(roleData.skinCfg as SkinMonsterRow).skillID]);
  for (const name of new Set(blows.flatMap(effectsOf))) {
    if (name) void mapMgr.showEffectForTimeByName(name, prefabUrl(name), OUT_OF_SIGHT, SHOWN_MS, null, false);
  }
  const player = playerCampEntities.find(({ isMainRole }) => isMainRole);
  for (let i = 0; player && i < GHOSTS; i++) mapMgr.createGhostRole(roleData).showGhostInTime(player.roleBone, SHOWN_MS);
}

function effectsOf(blow: number): string[] {
  const config = ConfigMgr.instance;
  const { hitEffect = '', releaseEffect = '', bulletID = [] } = config.getSkillById(blow) ?? {};
  return [hitEffect, releaseEffect, ...bulletID.map(config.getBulletEffectNameById)];
}

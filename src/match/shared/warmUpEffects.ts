import { ConfigMgr } from '../../services/config/ConfigMgr.ts';
import type { SkinMonsterRow } from '../../services/config/rows/characters.ts';
import { Utils3D } from '../../shell/three/Utils3D.ts';
import type { MatchState } from '../../world/state/MatchState.ts';

const SHOWN_MS = 500;
const GHOSTS = 3;

/**
 * Creates the effects of hunters' attacks, and shows the player's after-images once, so that their first real use
 * doesn't stall.
 */
export function warmUpEffects({ mapMgr, monsterCampEntities, roleData, playerCampEntities }: MatchState): void {
  const blows = monsterCampEntities.flatMap(({ roleData }) => [...(roleData.skinCfg as SkinMonsterRow).normalAttack, ...(roleData.skinCfg as SkinMonsterRow).skillID]);
  for (const name of new Set(blows.flatMap(effectsOf))) {
    if (name) mapMgr.recoverEffect(mapMgr.showEffectByName(name, Utils3D.ZeroV3));
  }
  const player = playerCampEntities.find(({ isMainRole }) => isMainRole);
  for (let i = 0; player && i < GHOSTS; i++) mapMgr.createGhostRole(roleData).showGhostInTime(player.roleBone, SHOWN_MS);
}

function effectsOf(blow: number): string[] {
  const config = ConfigMgr.instance;
  const { hitEffect = '', releaseEffect = '', bulletID = [] } = config.getSkillById(blow) ?? {};
  return [hitEffect, releaseEffect, ...bulletID.map(config.getBulletEffectNameById)];
}

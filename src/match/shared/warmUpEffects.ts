import { Vector3 } from '../../engine/math/Vector3.ts';
import { ConfigMgr } from '../../services/config/ConfigMgr.ts';
import type { SkinMonsterRow } from '../../services/config/rows/characters.ts';
import type { MatchState } from '../../world/state/MatchState.ts';

const OUT_OF_SIGHT = new Vector3(0, 0, 35);
const SHOWN_MS = 500;

/** The hunters' first blows don't stall for their effects. */
export function warmUpEffects({ mapMgr, monsterCampEntities }: MatchState): void {
  const config = ConfigMgr.instance;
  for (const { roleData } of monsterCampEntities) {
    for (const id of (roleData.skinCfg as SkinMonsterRow).normalAttack) {
      void mapMgr.showEffectForTimeByName(config.getSkillHitEffectNameById(id), config.getSkillHitEffectUrlById(id), OUT_OF_SIGHT, SHOWN_MS, null, false);
      void mapMgr.showEffectForTimeByName(config.getSkillReleaseEffectNameById(id), config.getSkillReleaseEffectUrlById(id), OUT_OF_SIGHT, SHOWN_MS, null, false);
    }
  }
}

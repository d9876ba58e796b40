import { Vector3 } from '../../engine/math/Vector3.ts';
import { ConfigMgr } from '../../services/config/ConfigMgr.ts';
import { ConfigTables } from '../../services/config/ConfigTables.ts';
import { FULL } from '../../world/objects/BaseMachineEntity.ts';
import type { MatchState } from '../../world/state/MatchState.ts';
import { addCrystal } from '../shared/mapObjects.ts';

/** In the tutorial the player can get into a hide point from farther away. */
const HIDE_RADIUS = 2;
const LEAST_RADIUS = 1;

/** Adds the tutorial's only crystal, which is half full. */
export function initGuideCrystal(match: MatchState): void {
  const config = ConfigMgr.instance;
  const [place] = config.getSceneInfoCfgByKey(config.getSceneMachinePointKey(match.mapId))?.['1'] ?? [];
  const crystal = place && addCrystal(match, 1, place);
  if (!crystal) return;
  crystal.radius = Math.max(LEAST_RADIUS, place.Range.radius);
  crystal.radiusSqua = crystal.radius ** 2;
  crystal.checkPos!.fromArray(place.Range.position);
  crystal.waterPro = (config.getOrganCfg()?.novice_organInitPaceValue.value ?? 0) * FULL;
}

export function widenHidePoints({ hidePoints }: MatchState): void {
  for (const point of hidePoints) {
    point.radius = HIDE_RADIUS;
    point.radiusSqua = HIDE_RADIUS ** 2;
  }
}

/** The hide point to which the player is led. */
export function guideHidePlace({ mapId, hidePoints }: MatchState): Vector3 {
  const config = ConfigMgr.instance;
  const names = Object.keys(config.getSceneInfoCfgByKey(config.getSceneHidePointKey(mapId)) ?? {});
  const chosen = names.indexOf(String(config.getCfgValueByKey(ConfigTables.global, 'novice_hidePointName')));
  return new Vector3().copy((hidePoints[chosen] ?? hidePoints[0]!).checkPos!);
}

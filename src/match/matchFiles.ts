import type { LoadItem } from '../engine/assets/Loader.ts';
import { ConfigMgr } from '../services/config/ConfigMgr.ts';
import { CastleMapPrefabs, EffectPrefabs, ForestMapPrefabs, MapMarkPrefabs, type PrefabTable } from '../services/resources/prefabTables.ts';
import type { MatchState } from '../world/state/MatchState.ts';
import type { PlayerData } from '../world/state/PlayerData.ts';

const FOREST = 106;
const TEXTURES = 'scene/Conventional/Assets/Resources/textures/characters/';

const files = (urls: readonly (string | undefined)[]): LoadItem[] => urls.flatMap(url => (url ? [{ url }] : []));
const allOf = (table: PrefabTable) => files(Object.values(table));

/** The map with all that stands on it. */
export function mapFiles({ mapId }: Pick<MatchState, 'mapId'>): LoadItem[] {
  const config = ConfigMgr.instance;
  return [
    ...config.getSceneResArr(mapId),
    ...allOf(mapId === FOREST ? ForestMapPrefabs : CastleMapPrefabs),
    ...allOf(EffectPrefabs),
    ...allOf(MapMarkPrefabs),
    ...files([config.getLookAtBossCamNodeUrl()]),
  ];
}

/** Everybody who takes part, as they were drawn, with what their blows look like. */
export function rosterFiles(match: MatchState): LoadItem[] {
  const { playerDatas, monsterDatas, bossDatas, callRoBotDatas } = match;
  const hunters = [...monsterDatas, ...bossDatas];
  return [
    ...files([...playerDatas, ...hunters, ...callRoBotDatas].map(data => data.modelUrl)),
    ...files(playerDatas.map(({ skinCfg }) => ('zombieTexture' in skinCfg && skinCfg.zombieTexture ? TEXTURES + skinCfg.zombieTexture : undefined))),
    ...files([...playerDatas, ...hunters].map(data => data.GammingIconUrl)),
    ...files(hunters.flatMap(blowEffects)),
  ];
}

function blowEffects({ skinCfg }: PlayerData): string[] {
  const config = ConfigMgr.instance;
  return skinCfg.normalAttack.flatMap(id => [config.getSkillReleaseEffectUrlById(id), config.getSkillHitEffectUrlById(id)]);
}

import { loader, type LoadItem } from '../engine/assets/Loader.ts';
import { ConfigMgr } from '../services/config/ConfigMgr.ts';
import { MapId } from '../services/config/MapId.ts';
import { CharacterTexturePath } from '../services/config/resourcePaths.ts';
import { CastleMapPrefabs, EffectPrefabs, ForestMapPrefabs, MapMarkPrefabs, type PrefabTable } from '../services/resources/prefabTables.ts';
import type { MatchState } from '../world/state/MatchState.ts';
import type { PlayerData } from '../world/state/PlayerData.ts';

const files = (urls: readonly (string | undefined)[]): LoadItem[] => urls.flatMap(url => (url ? [{ url }] : []));
const allOf = (table: PrefabTable) => files(Object.values(table));

/** The files of the map, with everything on it. */
export function mapFiles({ mapId }: Pick<MatchState, 'mapId'>): LoadItem[] {
  const config = ConfigMgr.instance;
  return [
    ...config.getSceneResArr(mapId),
    ...allOf(mapId === MapId.Forest ? ForestMapPrefabs : CastleMapPrefabs),
    ...allOf(EffectPrefabs),
    ...allOf(MapMarkPrefabs),
    ...files([config.getLookAtBossCamNodeUrl()]),
  ];
}

/** Whether all essential files of the map are loaded: the scene with its paths, the crystals and the camera. */
export function isMapThere({ mapId }: Pick<MatchState, 'mapId'>): boolean {
  const { crystal1, crystal2, crystal3, crystal4 } = CastleMapPrefabs;
  const needed = [...files([crystal1, crystal2, crystal3, crystal4, EffectPrefabs['roleCamera']]), ...ConfigMgr.instance.getSceneResArr(mapId)];
  return needed.every(({ url }) => loader.isCompletelyLoaded(url));
}

export function areFiguresThere({ playerDatas, monsterDatas, bossDatas }: MatchState): boolean {
  return files([...playerDatas, ...monsterDatas, ...bossDatas].map(data => data.modelUrl)).every(({ url }) => loader.isCompletelyLoaded(url));
}

/** The files of all figures in the match, and of their attacks' effects. */
export function rosterFiles(match: MatchState): LoadItem[] {
  const { playerDatas, monsterDatas, bossDatas, callRoBotDatas } = match;
  const hunters = [...monsterDatas, ...bossDatas];
  return [
    ...files([...playerDatas, ...hunters, ...callRoBotDatas].map(data => data.modelUrl)),
    ...puppetSkins(match),
    ...files([...playerDatas, ...hunters].map(data => data.GammingIconUrl)),
    ...files(hunters.flatMap(blowEffects)),
  ];
}

/** The hiders' textures as puppets. */
export function puppetSkins({ playerDatas }: MatchState): LoadItem[] {
  return files(playerDatas.map(({ skinCfg }) => ('zombieTexture' in skinCfg && skinCfg.zombieTexture ? CharacterTexturePath + skinCfg.zombieTexture : undefined)));
}

function blowEffects({ skinCfg }: PlayerData): string[] {
  const config = ConfigMgr.instance;
  return skinCfg.normalAttack.flatMap(id => [config.getSkillReleaseEffectUrlById(id), config.getSkillHitEffectUrlById(id)]);
}

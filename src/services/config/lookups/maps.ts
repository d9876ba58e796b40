import type { LoadItem } from '../../../engine/assets/Loader.ts';
import { ConfigTables } from '../ConfigTables.ts';
import { MapId } from '../MapId.ts';
import { NavMeshCfgPath, prefabUrl, ScenePath } from '../resourcePaths.ts';
import type { PointSets, SceneRow } from '../rows/maps.ts';
import type { TableStore } from '../TableStore.ts';

type Id = number | string;

/** Columns of a map's row: its scene, and additional prefabs that only the forest has. */
export const _sceneLsKey = 'resourceName' satisfies keyof SceneRow;
export const _sceneHierarchysKey = [
  'obstaclePointKey',
  'propBoxPointKey',
  'sceneLight',
  'navMesh',
  'navMeshWall',
] as const satisfies (keyof SceneRow)[];

/** Maps, and the places on them. */
export function mapLookups(tables: TableStore) {
  const scene = (id: Id) => tables.getCfgByKey(ConfigTables.scene, id);
  const sceneUrl = (row: SceneRow) => `${ScenePath}${row[_sceneLsKey]}.ls`;
  const navMeshUrl = (row: SceneRow) => `${NavMeshCfgPath}${row.navMesh}.json`;
  /** An empty key means that the map has no such places. */
  const pointSet = <Key extends keyof PointSets>(key: Key | '') =>
    key === '' ? undefined : (tables.getCfgByKey(ConfigTables.scenesInfo, key) as PointSets[Key] | undefined);

  return {
    getSceneCfgById: scene,
    getSceneNavMesh: (id: Id) => scene(id)?.navMesh ?? '',
    getSceneNavMeshWall: (id: Id) => scene(id)?.navMeshWall ?? '',
    getSceneCameraWall: (id: Id) => scene(id)?.camerawall ?? '',
    getSceneHidePointKey: (id: Id) => scene(id)?.hidePointKey ?? '',
    getSceneMachinePointKey: (id: Id) => scene(id)?.machinePointKey ?? '',
    getSceneFakeMachinePointKey: (id: Id) => scene(id)?.additionalExplorePointKey ?? '',
    getSceneAiRolePlaceKey: (id: Id) => scene(id)?.aiRolePlace ?? '',
    getExplorePointProbability: (id: Id) => scene(id)?.ExplorePointProbability,
    getScenePatrolPointSmallKey: (id: Id) => scene(id)?.patrolPointSmallKey,
    getScenePatrolPointBossKey: (id: Id) => scene(id)?.patrolPointBossKey,

    getSceneInfoCfgByKey: pointSet,
    getSceneInfoFakeMachinePointKey: pointSet,

    /** The first row for entering a hide point with this name. */
    getActionHideCfgByName: (name: string) => tables.list(ConfigTables.actionHide).find(row => row.hideName === name),

    getSceneUrl(id: Id): string {
      const row = scene(id);
      return row ? sceneUrl(row) : '';
    },
    getSceneNavMeshCfgUrl(id: Id): string {
      const row = scene(id);
      return row ? navMeshUrl(row) : '';
    },
    getLookAtBossCamNodeUrl: () => prefabUrl('ngui_cam_ani'),

    /** All files that are needed to show a map. */
    getSceneResArr(id: Id): LoadItem[] {
      const row = scene(id);
      if (!row) return [];
      const prefabs = Number(id) === MapId.Forest ? _sceneHierarchysKey.map(key => row[key]).filter(Boolean) : [];
      return [
        { url: sceneUrl(row), type: 'scene', priority: 0 },
        { url: navMeshUrl(row), type: 'json' },
        ...prefabs.map((name): LoadItem => ({ url: prefabUrl(name), type: 'prefab' })),
      ];
    },
  };
}

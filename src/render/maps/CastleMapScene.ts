import { Vector3 } from '../../engine/math/Vector3.ts';
import { MapId } from '../../services/config/MapId.ts';
import { CastleMapPrefabs } from '../../services/resources/prefabTables.ts';
import { MapScene } from './MapScene.ts';
import { MapType } from './MapType.ts';

/** The haunted castle, which is also used for the tutorial. */
export class CastleMapScene extends MapScene {
  static readonly instance = new CastleMapScene();

  override mapType = MapType.MAP_103;
  override readonly stage = {
    mapId: MapId.Castle,
    prefabs: CastleMapPrefabs,
    grailView: { position: new Vector3(0, 6.4, 10), rotation: new Vector3(-18, -540, 0) },
    wayOut: new Vector3(0, 1, 0.5),
    startShot: { name: 'start_shot', position: new Vector3(), yaw: 0, standMs: 2500 },
    endShot: { name: 'ef_door_fengyin_02', position: new Vector3(), yaw: 0 },
    bossYaw: 180,
    music: { hider: 2, hunter: 4 },
  };
}

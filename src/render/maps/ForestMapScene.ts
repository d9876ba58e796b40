import { loader } from '../../engine/assets/Loader.ts';
import { Vector3 } from '../../engine/math/Vector3.ts';
import type { Node3D } from '../../engine/scene/Node3D.ts';
import type { Prefab } from '../../engine/scene/Prefab.ts';
import { MapId } from '../../services/config/MapId.ts';
import { prefabUrl } from '../../services/config/resourcePaths.ts';
import { ForestMapPrefabs } from '../../services/resources/prefabTables.ts';
import { wayOut } from '../../world/nav/wayOut.ts';
import { MapScene } from './MapScene.ts';
import { MapType } from './MapType.ts';

/** The village in the forest. */
export class ForestMapScene extends MapScene {
  static readonly instance = new ForestMapScene();

  override mapType = MapType.MAP_106;
  override readonly stage = {
    mapId: MapId.Forest,
    prefabs: ForestMapPrefabs,
    grailView: { position: new Vector3(-50, 23, 61), rotation: new Vector3(-30, -90, 0) },
    wayOut: wayOut(MapId.Forest),
    voices: [
      { sound: 'placeGreen', middle: new Vector3(-50, 15, 61), reach: 22 },
      { sound: 'placeElder', middle: new Vector3(-75, 15, 63), reach: 15 },
      { sound: 'placeGate', middle: new Vector3(-101, 18, 57), reach: 16 },
      { sound: 'placeGraves', middle: new Vector3(-81, 15, 84), reach: 18 },
      { sound: 'placeCamp', middle: new Vector3(-49, 15, 92), reach: 18 },
      { sound: 'placePond', middle: new Vector3(-59, 15, 33), reach: 17 },
      { sound: 'placeHill', middle: new Vector3(-89, 18.5, 33), reach: 17 },
      { sound: 'placeCircle', middle: new Vector3(-15, 18.5, 74), reach: 18 },
    ],
    startShot: { name: 'start2_shot', position: new Vector3(-58.36, 15.054, 60.11), yaw: 94.6, standMs: 6500 },
    endShot: { name: 'fx_jinglingmen_02', position: new Vector3(-107.93, 18, 56.77999), yaw: 90 },
    bossYaw: -90,
    music: { hider: 5, hunter: 6 },
  };

  /** The floor and the river banks are separate prefabs. The banks also stop the camera. */
  protected override findPart(name: string): Node3D | null {
    const part = loader.getRes<Prefab>(prefabUrl(name))?.original;
    return part ? this.scene3d.addChild3D(part) : super.findPart(name);
  }
}

import { loader } from '../../engine/assets/Loader.ts';
import type { Node3D } from '../../engine/scene/Node3D.ts';
import type { Prefab } from '../../engine/scene/Prefab.ts';
import { prefabUrl } from '../../services/config/resourcePaths.ts';
import { MapScene } from './MapScene.ts';
import { MapType } from './MapType.ts';

const FOG_RANGE = 90;

/** The village whose people took root. Floor and banks are prefabs of their own, which stand beside the scene. */
export class ForestMapScene extends MapScene {
  static readonly instance = new ForestMapScene();

  override mapType = MapType.MAP_106;
  override mapId = 106;

  protected override initScene(): void {
    super.initScene();
    this.scene3d.fog.fogRange = FOG_RANGE;
  }

  protected override findPart(name: string): Node3D | null {
    const part = loader.getRes<Prefab>(prefabUrl(name))?.original;
    return part ? this.scene3d.addChild3D(part) : super.findPart(name);
  }
}

import type { Node3D } from '../../engine/scene/Node3D.ts';
import { Utils3D } from '../../shell/three/Utils3D.ts';
import type { BaseRoleEntity } from '../../world/entity/BaseRoleEntity.ts';
import type { ShotMap } from './ShotMap.ts';

/** Attaches a figure to a node of a cutscene, so that it moves with it. */
export function putOnMark(figure: BaseRoleEntity, mark: Node3D): void {
  mark.addChild(figure.sp);
  figure.sp.transform.localPosition = Utils3D.ZeroV3;
  figure.sp.transform.localRotationEuler = Utils3D.ZeroV3;
}

/** Puts a figure back into the scene, at its present position. */
export function takeOffMark(figure: BaseRoleEntity, map: ShotMap): void {
  const { transform } = figure.sp;
  const place = transform.position.clone();
  const turn = transform.rotationEuler.clone();
  map.scene3d.addChild3D(figure.sp);
  transform.position = place;
  transform.rotationEuler = turn;
}

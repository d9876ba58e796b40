import { Vector3 } from '../../engine/math/Vector3.ts';
import { random } from '../../engine/core/random.ts';
import type { BaseRoleEntity } from '../../world/entity/BaseRoleEntity.ts';

const SPREAD = 0.5;
/** Props that weren't on the map before are placed this much lower, in metres. */
const LOWER = 0.5;

/** Drops everything that a figure carries on the floor around it, where others may take it. */
export function dropProps({ propSystem, sp, stateSystem }: BaseRoleEntity): void {
  const match = stateSystem.gameMgr;
  const { x, y, z } = sp.transform.position;
  for (let prop = propSystem.removeProp(); prop; prop = propSystem.removeProp()) {
    const place = new Vector3(x + random.range(-SPREAD, SPREAD), y, z + random.range(-SPREAD, SPREAD));
    if (!prop.sp) {
      prop.sp = match.mapMgr.getPropModel(prop.cfg.id);
      match.props.push(prop);
      place.y -= LOWER;
    }
    prop.unBindOwener();
    match.mapMgr.curMap.scene3d.addChild3D(prop.sp);
    prop.sp.transform.position = place;
    prop.showFloatAni(place);
    match.reduceProp(prop.cfg.id, 1);
  }
}

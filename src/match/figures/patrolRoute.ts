import { Quaternion } from '../../engine/math/Quaternion.ts';
import { Vector3 } from '../../engine/math/Vector3.ts';
import { ConfigMgr } from '../../services/config/ConfigMgr.ts';
import type { PatrolKey, PatrolRoute } from '../../services/config/rows/maps.ts';
import { RandomNum, randomInArray } from '../../shell/numbers/chance.ts';

export interface Post {
  route: PatrolRoute;
  position: Vector3;
  rotation: Quaternion;
}

/** Chooses a random patrol route, and a start position on it. The first route is reserved for the first boss. */
export function chooseRoute(keys: readonly PatrolKey[] = [], isFirst: boolean): Post {
  const key = isFirst ? keys[0]! : (keys[RandomNum(Math.min(1, keys.length - 1), keys.length - 1)] ?? keys[0]!);
  const route = ConfigMgr.instance.getSceneInfoCfgByKey(key) as PatrolRoute;
  const { position, rotation } = randomInArray(route.BornPoint)!;
  return { route, position: new Vector3().fromArray(position), rotation: new Quaternion().fromArray(rotation) };
}

import { Vector3 } from '../../engine/math/Vector3.ts';
import { MapId } from '../../services/config/MapId.ts';

const GATE = new Vector3();
const FOREST_GATE = new Vector3(-104.93, 18, 56.77999);

/** The position of the gate through which hiders escape from a map. */
export function wayOut(mapId: number): Vector3 {
  return mapId === MapId.Forest ? FOREST_GATE : GATE;
}

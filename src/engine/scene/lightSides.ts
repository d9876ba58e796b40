import { Vector3 } from '../math/Vector3.ts';

/** The six directions for which light is stored: +x −x +y −y +z −z. */
export const LIGHT_SIDES: readonly Vector3[] = [
  new Vector3(1, 0, 0),
  new Vector3(-1, 0, 0),
  new Vector3(0, 1, 0),
  new Vector3(0, -1, 0),
  new Vector3(0, 0, 1),
  new Vector3(0, 0, -1),
];

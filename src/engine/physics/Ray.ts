import { Vector3 } from '../math/Vector3.ts';

export class Ray {
  constructor(
    public origin = new Vector3(),
    /** Its length doesn't matter: the distance is a separate parameter. */
    public direction = new Vector3(0, 0, -1),
  ) {}
}

import { Vector3 } from '../math/Vector3.ts';

export class Ray {
  constructor(
    public origin = new Vector3(),
    /** Of any length: how far the ray reaches is told apart from it. */
    public direction = new Vector3(0, 0, -1),
  ) {}
}

import type { Object3D } from 'three';

/** The part of a scene that its nodes and components need. */
export interface SceneHost {
  /** Engine only: the parent of all three.js objects. They have no hierarchy of their own. */
  readonly drawn: Object3D;
}

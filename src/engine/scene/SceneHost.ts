import type { Object3D } from 'three';

/** A scene as its nodes and their components know it. */
export interface SceneHost {
  /** Engine only: what is drawn hangs here, flat; the tree of nodes is the game's own. */
  readonly drawn: Object3D;
}

import type { Object3D } from 'three';
import type { Node3D } from './Node3D.ts';

/** A scene as its nodes and their components know it. */
export interface SceneHost {
  readonly root: Node3D;
  /** Engine only: what is drawn hangs here, flat; the tree of nodes is the game's own. */
  readonly drawn: Object3D;
}

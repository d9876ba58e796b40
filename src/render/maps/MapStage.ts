import type { Vector3 } from '../../engine/math/Vector3.ts';
import type { PrefabTable } from '../../services/resources/prefabTables.ts';

interface Pose {
  readonly position: Vector3;
  /** Degrees. */
  readonly rotation: Vector3;
}

/** Where one map's shots and effects have their places. */
export interface MapStage {
  readonly prefabs: PrefabTable;
  /** Looks down at the grail. */
  readonly grailView: Pose;
  /** Light at the way out. */
  readonly wayOut: Vector3;
}

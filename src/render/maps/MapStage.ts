import type { Vector3 } from '../../engine/math/Vector3.ts';
import type { PrefabTable } from '../../services/resources/prefabTables.ts';
import type { PlaceVoice } from '../sounds/PlaceVoices.ts';

interface Pose {
  readonly position: Vector3;
  /** Degrees. */
  readonly rotation: Vector3;
}

/** A shot's own node, and where it stands. */
interface Place {
  readonly name: string;
  readonly position: Vector3;
  readonly yaw: number;
}

/** Where one map's shots and effects have their places. */
export interface MapStage {
  readonly prefabs: PrefabTable;
  /** Looks down at the grail. */
  readonly grailView: Pose;
  /** The hiders come in. Afterwards they stand there for a while. */
  readonly startShot: Place & { readonly standMs: number };
  /** The gate opens. */
  readonly endShot: Place;
  /** How the boss stands when it comes. */
  readonly bossYaw: number;
  /** What plays from then on, by the player's side. */
  readonly music: { readonly hider: number; readonly hunter: number };
  /** Light at the way out. */
  readonly wayOut: Vector3;
  /** What one hears of its places. */
  readonly voices?: readonly PlaceVoice[];
}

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

/** The places of one map's shots, effects and sounds. */
export interface MapStage {
  readonly prefabs: PrefabTable;
  /** Looks down at the grail. */
  readonly grailView: Pose;
  /** The shot in which the hiders come in. Afterwards they stand there for `standMs`. */
  readonly startShot: Place & { readonly standMs: number };
  /** The shot in which the gate opens. */
  readonly endShot: Place;
  /** The boss's yaw at its entrance. */
  readonly bossYaw: number;
  /** The music from the boss's entrance on, by the player's side. */
  readonly music: { readonly hider: number; readonly hunter: number };
  /** The gate, where hiders get out. */
  readonly wayOut: Vector3;
  /** Sounds of its places. */
  readonly voices?: readonly PlaceVoice[];
}

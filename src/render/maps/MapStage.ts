import type { Vector3 } from '../../engine/math/Vector3.ts';
import type { PrefabTable } from '../../services/resources/prefabTables.ts';
import type { PlaceVoice } from '../sounds/PlaceVoices.ts';

interface Pose {
  readonly position: Vector3;
  /** In degrees. */
  readonly rotation: Vector3;
}

/** The node of a cutscene, with its position. */
interface Place {
  readonly name: string;
  readonly position: Vector3;
  readonly yaw: number;
}

/** The positions of a map's cutscenes, effects and sounds. */
export interface MapStage {
  readonly prefabs: PrefabTable;
  /** The pose of the camera that looks down at the grail. */
  readonly grailView: Pose;
  /** The cutscene in which the hiders come in. Afterwards they stand there for `standMs`. */
  readonly startShot: Place & { readonly standMs: number };
  /** The cutscene in which the gate opens. */
  readonly endShot: Place;
  /** The boss's yaw at its entrance. */
  readonly bossYaw: number;
  /** The music after the boss's entrance, for a player who hides and for one who hunts. */
  readonly music: { readonly hider: number; readonly hunter: number };
  /** The position of the gate, where hiders escape. */
  readonly wayOut: Vector3;
  /** The sounds of places on the map. */
  readonly voices?: readonly PlaceVoice[];
}

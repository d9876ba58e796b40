import type { Vector3 } from '../../engine/math/Vector3.ts';
import type { MapId } from '../../services/config/MapId.ts';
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

/** The data of a map: its row in the tables, and the positions of its cutscenes, effects and sounds. */
export interface MapStage {
  /** The tutorial has a row of its own. */
  readonly mapId: MapId;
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

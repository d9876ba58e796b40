import type { Camera } from '../../engine/scene/Camera.ts';
import type { Node3D } from '../../engine/scene/Node3D.ts';
import type { MapView, Scenery } from '../../world/state/Scenery.ts';
import type { MapStage } from '../maps/MapStage.ts';

/** The part of a map that its cutscenes use. */
export interface ShotMap extends MapView {
  readonly mapMgr: Scenery;
  readonly stage: MapStage;
  /** The cutscene of the boss's entrance. */
  readonly bossBornEffect: Node3D | null;
  /** The camera of the boss's entrance. */
  readonly bossBornCamera: Camera | null;
  /** The node that the boss is attached to during its entrance. */
  readonly boss_point: Node3D | null;
  initdooref(): void;
  /** Plays the player's own skill once, out of sight. */
  prePlayEffect(): void;
  showOpenGate(isOpen: boolean): void;
  switchCamera(isOn: boolean): void;
  changeToCamera(camera: Camera | null): void;
}

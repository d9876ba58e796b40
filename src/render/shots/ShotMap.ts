import type { Camera } from '../../engine/scene/Camera.ts';
import type { Node3D } from '../../engine/scene/Node3D.ts';
import type { MapView, Scenery } from '../../world/state/Scenery.ts';
import type { MapStage } from '../maps/MapStage.ts';

/** A map as its shots know it. */
export interface ShotMap extends MapView {
  readonly mapMgr: Scenery;
  readonly stage: MapStage;
  /** The boss's entrance, its camera, and the mark on which the boss stands. */
  readonly bossBornEffect: Node3D | null;
  readonly bossBornCamera: Camera | null;
  readonly boss_point: Node3D | null;
  initdooref(): void;
  /** Shows the player's own skill once, unseen. */
  prePlayEffect(): void;
  showOpenGate(isOpen: boolean): void;
  switchCamera(isOn: boolean): void;
  changeToCamera(camera: Camera | null): void;
}

import type { Quaternion } from '../../engine/math/Quaternion.ts';
import type { Vector3 } from '../../engine/math/Vector3.ts';
import type { Camera } from '../../engine/scene/Camera.ts';
import type { Node3D } from '../../engine/scene/Node3D.ts';
import type { Scene3D } from '../../engine/scene/Scene3D.ts';
import type { Ease } from '../../engine/time/ease.ts';
import type { BaseRoleEntity } from '../entity/BaseRoleEntity.ts';
import type { RoleBone } from '../entity/RoleBone.ts';
import type { PlayerData } from './PlayerData.ts';

declare module '../tree/BTDataName.ts' {
  interface Blackboard {
    MapMgr: Scenery;
    MainCamera: Camera;
  }
}

/** The map of the running match. */
export interface MapView {
  readonly mapId: number;
  readonly scene3d: Scene3D;
  /** The place where the grail stands. */
  readonly portal: Node3D | null;
  getBossBornEffect(): Node3D | null;
  /** Starts the ending, after somebody has touched the full grail. */
  playNewEndAni(): void;
  /** Shows the player's escape through the gate. */
  playRunningOut(): void;
}

export interface HowFollowed {
  /** Keeps the direction in which the camera looks. */
  keepsAngles?: boolean;
  /** Changes the distance immediately, not gradually. */
  isAtOnce?: boolean;
}

/** The camera that follows the player. */
export interface CameraRig {
  /** Whether it follows its target. A cutscene may still move it. */
  IsEnter: boolean;
  cameraRtX: number;
  bodyRtY: number;
  /** Shows the view of another camera from now on; null: its own again. */
  setSyncCamera(camera: Camera | null): void;
  /** The kinds are "role", "boss" and "fall"; any other gives a plain view. */
  setTarget(target: Node3D, kind?: string, how?: HowFollowed): void;
  removeTarget(): void;
  setCameraPos(yaw: number, pitch: number): void;
  setCameraRotaion(isAtOnce: boolean, yaw: number): void;
  addControl(): void;
  /** For the view from inside a hide point: the camera only turns, it doesn't move. */
  addCampRtControl(): void;
  removeControl(): void;
  readonly isOnlyCam: boolean;
  markCamPos(): void;
  toMarkPos(ms: number, ease?: Ease): Promise<void>;
  /** The promise never resolves if the move is interrupted. */
  moveToFixedPosWithRt(position: Vector3, rotation: Quaternion, ms: number, ease?: Ease): Promise<void>;
  moveToFixedPos(position: Vector3, lookAt: Vector3): Promise<void>;
  clearFixedAni(): void;
}

/** A copy of a figure's pose that stays visible for a while. */
export interface AfterImage {
  showGhostInTime(source: RoleBone, ms?: number): void;
}

/** Everything that figures, skills and AI may ask of the map, the camera and models. Implemented by `MapMgr`. */
export interface Scenery {
  readonly curMap: MapView;
  readonly camera: Camera | null;
  readonly cameraRoot: Node3D;
  readonly cameraScript: CameraRig;
  toMainCamera(): void;
  /** Shows the player's view from inside a hide point. */
  lookOutOf(camera: Camera): void;

  // ---- Effects that cover the whole picture
  setCameraMask(isShown: boolean): void;
  playCameraMaskAni(isIn: boolean): void;
  resetCameraMaskAni(): void;
  /** Shows or hides the effect for a player who is cloaked by the stealth mask. */
  showYsEffect(isOn: boolean): void;
  /** Shows or hides the effect for a player who sneaks with the potion. */
  showQCEffect(isOn: boolean): void;
  /** Shows or hides the effect for a player who senses others. */
  showTsMask(isOn: boolean): void;

  // ---- Models
  createRole(data: PlayerData, entity: BaseRoleEntity, hasFootsteps?: boolean): Node3D;
  createGhostRole(data: PlayerData): AfterImage;
  getPropModel(propId: number | string): Node3D;

  // ---- Effects. Those without a duration must be returned with `recoverEffect`.
  /** `key` is a name in `EffectPrefabs`. */
  showEffect(key: string, position: Vector3): Node3D;
  showEffectForTime(key: string, position: Vector3, ms: number): void;
  /** For effects that are named in tables, by their prefab's file. */
  showEffectByName(name: string, position: Vector3, rotationEuler?: Vector3): Node3D;
  /** `name` is empty in rows without an effect. */
  showEffectForTimeByName(name: string, position: Vector3, ms: number, rotationEuler?: Vector3): void;
  /** Attaches the effect to a node, with which it moves and turns. */
  showEffectInRootByName(name: string, position: Vector3, parent: Node3D): Node3D | undefined;
  /** Hides an effect and returns it to its pool, now or after a delay. */
  recoverEffect(effect: Node3D | null | undefined, delayMs?: number): void;
}

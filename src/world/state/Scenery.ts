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

/** The map that is shown. */
export interface MapView {
  readonly mapId: number;
  readonly scene3d: Scene3D;
  /** The stand of the grail. */
  readonly portal: Node3D | null;
  getBossBornEffect(): Node3D | null;
  /** Somebody has touched the full grail. */
  playNewEndAni(): void;
  /** The player is out. */
  playRunningOut(): void;
}

/** The camera that follows the player. */
export interface CameraRig {
  /** It follows, unless a shot needs it elsewhere. */
  IsEnter: boolean;
  cameraRtX: number;
  bodyRtY: number;
  /** Another camera's view is shown from now on. */
  setSyncCamera(camera: Camera | null): void;
  /** The kinds are "role", "boss" and "fall"; any other gives a plain view. */
  setTarget(target: Node3D, kind?: string, resetsAngles?: boolean, isEased?: boolean): void;
  removeTarget(): void;
  setCameraPos(yaw: number, pitch: number): void;
  setCameraRotaion(isAtOnce: boolean, yaw: number): void;
  addControl(): void;
  /** From inside a hide point: only the head turns. */
  addCampRtControl(): void;
  removeControl(): void;
  readonly isOnlyCam: boolean;
  markCamPos(): void;
  toMarkPos(ms: number, ease?: Ease): Promise<void>;
  /** A shot that is broken off never resolves. */
  moveToFixedPosWithRt(position: Vector3, rotation: Quaternion, ms: number, ease?: Ease): Promise<void>;
  moveToFixedPos(position: Vector3, lookAt: Vector3): Promise<void>;
  clearFixedAni(): void;
}

/** A figure's pose that stays behind for a while. */
export interface AfterImage {
  showGhostInTime(source: RoleBone, ms?: number): void;
}

/** All that figures, skills and AI ask of map, camera and models. `MapMgr` is it. `gameMgr` is the match in it. */
export interface Scenery {
  readonly curMap: MapView;
  readonly camera: Camera | null;
  readonly cameraRoot: Node3D;
  readonly cameraScript: CameraRig;
  toMainCamera(): void;
  /** The player looks out of his hide point. */
  lookOutOf(camera: Camera): void;

  // ---- Over the lens
  setCameraMask(isShown: boolean): void;
  playCameraMaskAni(isIn: boolean): void;
  resetCameraMaskAni(): void;
  /** Cloaked by the mask; sneaking by the potion; sensing. */
  showYsEffect(isOn: boolean): void;
  showQCEffect(isOn: boolean): void;
  showTsMask(isOn: boolean): void;

  // ---- Models
  createRole(data: PlayerData, entity: BaseRoleEntity, hasFootsteps?: boolean): Node3D;
  createGhostRole(data: PlayerData): AfterImage;
  getPropModel(propId: number | string): Node3D;

  // ---- Effects; each goes back to its pool
  showEffect(key: string, position: Vector3, rotationEuler?: Vector3 | null, isActive?: boolean): Node3D;
  showEffectByName(name: string, url: string, position: Vector3, rotationEuler?: Vector3 | null, isActive?: boolean): Node3D;
  /** Resolves when the effect is gone. */
  showEffectForTime(key: string, position: Vector3, ms: number, rotationEuler?: Vector3 | null, isActive?: boolean, onCreated?: (effect: Node3D) => void): Promise<void>;
  showEffectForTimeByName(name: string, url: string, position: Vector3, ms: number, rotationEuler?: Vector3 | null, isActive?: boolean): Promise<void> | undefined;
  /** Hangs it on something that moves. */
  showEffectInRootByName(name: string, url: string, position: Vector3, parent: Node3D, recoverMs: number, rotationEuler?: Vector3 | null, isRecovered?: boolean): Node3D | undefined;
  /** Hides it and gives it back, at once or after so many milliseconds. */
  recoverEffect(effect: Node3D | null | undefined, delayMs?: number): void;
}

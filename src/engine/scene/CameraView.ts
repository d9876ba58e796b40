import type { Frustum } from 'three';
import type { Vector3 } from '../math/Vector3.ts';
import type { Surface } from '../materials/Surface.ts';
import type { Quads } from '../particles/Quads.ts';
import type { FigureShadow } from './FigureShadow.ts';
import type { MeshData } from './MeshData.ts';
import type { PolishedFloor } from './RoomMirror.ts';
import type { Transform } from './Transform.ts';

/** What drawables get in each frame: the camera's pose, the time, and the lists of what is drawn together. */
export interface CameraView {
  readonly eye: Vector3;
  /** The camera's axes, of length 1. */
  readonly right: Vector3;
  readonly up: Vector3;
  /** The direction in which the camera looks. */
  readonly forward: Vector3;
  /** The magnification compared with a vertical field of view of 90°. */
  readonly zoom: number;
  /** Game time in seconds. */
  readonly time: number;
  /** The visible space. */
  readonly frustum: Frustum;
  readonly quads: Quads;
  /** Requests the reflection of a room for its polished floor. */
  needMirror(floor: PolishedFloor, mesh: MeshData, surface: Surface): void;
  /** Registers a surface that figures' shadows can fall on. */
  catchShadows(mesh: MeshData, transform: Transform): void;
  /** Adds a figure's shadow. Returns false without baked light, or if there are already too many shadows. */
  throwShadow(...figure: Parameters<FigureShadow['take']>): boolean;
  /** Whether the scene has baked light, which never changes. */
  readonly isLightBaked: boolean;
  /** The light at a place, from +x −x +y −y +z −z. */
  lightAt(place: Vector3, out: readonly Vector3[]): void;
}

import type { Frustum } from 'three';
import type { Vector3 } from '../math/Vector3.ts';
import type { Surface } from '../materials/Surface.ts';
import type { Quads } from '../particles/Quads.ts';
import type { FigureShadow } from './FigureShadow.ts';
import type { MeshData } from './MeshData.ts';
import type { Repeats } from './Repeats.ts';
import type { PolishedFloor } from './RoomMirror.ts';
import type { Transform } from './Transform.ts';

/** What things must know to be drawn: from where the scene is seen, and when. */
export interface View {
  readonly eye: Vector3;
  /** The camera's axes, of length 1. */
  readonly right: Vector3;
  readonly up: Vector3;
  /** Away from the eye. */
  readonly forward: Vector3;
  /** How much larger the lens shows things than one of 90° from top to bottom. */
  readonly zoom: number;
  /** Seconds of game time. */
  readonly time: number;
  /** What lies in the picture. */
  readonly frustum: Frustum;
  readonly quads: Quads;
  readonly repeats: Repeats;
  /** A polished floor wants a picture of its room. */
  needMirror(floor: PolishedFloor, mesh: MeshData, surface: Surface): void;
  /** A surface on which figures' shadows fall. */
  catchShadows(mesh: MeshData, transform: Transform): void;
  /** Says whether a figure throws one: that takes baked light, and few others who do. */
  throwShadow(...figure: Parameters<FigureShadow['take']>): boolean;
  /** The light of a place never changes: it was baked. */
  readonly isLightBaked: boolean;
  /** The light at a place, from +x −x +y −y +z −z. */
  lightAt(place: Vector3, out: readonly Vector3[]): void;
}

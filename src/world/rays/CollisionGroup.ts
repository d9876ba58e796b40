import { CollisionFilter } from '../../engine/physics/CollisionFilter.ts';

const Obstacle = CollisionFilter.CUSTOM_FILTER(4);
const Wall3 = CollisionFilter.CUSTOM_FILTER(7);
const CameraWall1 = CollisionFilter.CUSTOM_FILTER(9);
const walls = Wall3 | Obstacle | CameraWall1;

/** The collision bits of rays and colliders. */
export const CollisionGroup = {
  Default: CollisionFilter.ALL,
  /** The walkable floor. */
  NavMesh: CollisionFilter.CUSTOM_FILTER(1),
  /** Walls and furniture that stop figures, and the bodies of crystals. */
  Obstacle,
  Wall3,
  /** The group of all rays that look for walls. */
  AllWall: CollisionFilter.CUSTOM_FILTER(8),
  /** Walls that stop the camera. */
  CameraWall1,
  /** The walls for figures on the ground floor. */
  Wall1_3: walls,
  /** The walls for figures on the upper floor. */
  Wall2_3: walls,
} as const;

/** From this height on, figures are on the upper floor. */
const UPPER_FLOOR = 2.5;

/** The walls that can stop a figure at this height. */
export function wallsAt(height: number): number {
  return height > UPPER_FLOOR ? CollisionGroup.Wall2_3 : CollisionGroup.Wall1_3;
}

/** `cfg/scene.json`. The columns ending in "Key" name sets of points in `cfg/scenesInfo.json`. */
export interface SceneRow {
  id: number;
  sceneName: string;
  /** The scene file, without ending. */
  resourceName: string;
  /** The mesh for paths, without ending. On the forest also the prefab with the floor's collider. */
  navMesh: string;
  navMeshWall: string;
  camerawall: string;
  aiRolePlace: BornRangeKey;
  machinePointKey: CrystalPlacesKey;
  /** Places without a crystal, where AI hiders look for one. */
  additionalExplorePointKey: ExplorePlacesKey | '';
  /** The probability that an AI hider relies on its memory, from 0 to 1. */
  ExplorePointProbability: number;
  hidePointKey: HidePlacesKey;
  escapeDoor: EscapeDoorKey;
  patrolPointBossKey: PatrolKey[];
  /** At least two. The first one is never chosen at random. */
  patrolPointSmallKey: PatrolKey[];
  /** Yaw and pitch in degrees. */
  roleInitCameraRtParam: number[];
  bossInitCameraPosition: number[];
  bossInitCameraRotation: number[];
  /** The first view of the tutorial; empty on maps without one. */
  entranceInitCameraPosition: number[] | '';
  entranceInitCameraRotation: number[] | '';
  hideModelLoadingImg: string;
  manhuntModelLoadingImg: string;
  smallMapImg: string;
  /** Further prefabs of the forest; empty: none. */
  obstaclePointKey: string;
  propBoxPointKey: string;
  sceneLight: string;
  boxInfo: string;
  treasureBoxPointKey: string;
  gashaponMachineKey: string;
  scenePaint: string;
  scenarioID: number;
}

/** A place in world units, with a quaternion x, y, z, w. */
export interface Pose {
  position: number[];
  rotation: number[];
}

export interface PoseInRange extends Pose {
  radius: number;
}

/** A place together with the spot from which it is used. */
export interface Place extends Pose {
  Range: PoseInRange;
}

export interface HidePlace extends Place {
  /** The camera's pose for the view from inside. */
  Camera: Pose;
}

export interface PatrolPoint {
  position: number[];
  /** The index of the next point. Only the first entry is used. Without any, the route ends here. */
  nextPoint: number[];
}

export interface PatrolRoute {
  BornPoint: Pose[];
  PathPoint: PatrolPoint[];
}

export type BornRangeKey = `${number}_RoleBornRange`;
export type EscapeDoorKey = `${number}_EscapeDoor`;
export type CrystalPlacesKey = `${number}_StatuePoint`;
export type ExplorePlacesKey = `${number}_AdditionalStatuePoint`;
export type HidePlacesKey = `${number}_HidePoint`;
export type PatrolKey = `${number}_PatrolPoint${string}`;

/**
 * `cfg/scenesInfo.json`. The number in a name is the last digit of the map's id: 5 the castle, 0 its tutorial, 6 the
 * forest.
 */
export interface PointSets {
  /** A start area. Its radius is the length of a side of the square. */
  [born: BornRangeKey]: PoseInRange;
  [door: EscapeDoorKey]: { Door: Place };
  /** The places for crystals, by room. */
  [crystals: CrystalPlacesKey]: Record<string, Place[]>;
  [explore: ExplorePlacesKey]: Pose[];
  /** The hide points, sorted by index. */
  [hide: HidePlacesKey]: Record<string, HidePlace>;
  [patrol: PatrolKey]: PatrolRoute;
}

/** `cfg/actionHide.json`: how a hider gets into a hide point. */
export interface ActionHideRow {
  id: number;
  hideName: string;
  actionNameRole_in: string;
  actionNameRole_out: string;
  /** The time in milliseconds after which the hider counts as hidden. */
  actionBreakTime_in: number;
  /** The playback speed of both animations. */
  speed: number;
}

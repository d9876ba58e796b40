/**
 * What lies beside a model: `scene/Conventional/crystal1.lh` is read from `crystal1.json`, a record of this form, and from
 * the `.glb` that it names. Scenes (`.ls`) use the same form. The art scripts write these files, the game reads them.
 *
 * Vectors are in metres, right-handed, y up; angles are degrees `[pitch, yaw, roll]`; times are seconds;
 * colours are `#rrggbb`, or linear `[r, g, b]` where a light may be brighter than white.
 */
export interface PrefabRecord {
  /** The root node's name; the file's base name when absent. */
  name?: string;
  /** A glb in the same folder. Its top nodes become the root's children; with `glbIsRoot` its one top node is the root. */
  glb?: string;
  glbIsRoot?: boolean;
  /** Nodes that the glb lacks, and properties of those that it has. Applied in order. */
  nodes?: NodeRecord[];
  /** What each material name of the glb means. A name that is missing here is looked up in `materials.json` of the folder. */
  materials?: Record<string, MaterialRecord>;
  /** Several where parts move on their own, as those of a crystal do. */
  animator?: AnimatorRecord | AnimatorRecord[];
  /** Scenes only. */
  fog?: { color: string; near: number; far: number };
  /** Scenes only: above 1 the whole picture is brighter. 1.02 suits a hall, 1.2 a night outdoors. */
  exposure?: number;
  /** Scenes only: how dark the edges of the picture are, from 0 to 1. Places with fog have 0.8. */
  vignette?: number;
  /** Ambient cubes that light the figures of a scene: a file in the same folder with a `ProbeGrid[]`. */
  probes?: string;
  /** Scenes only: the parts of a big building, so that only what the camera can see is drawn. */
  rooms?: RoomRecord[];
}

/**
 * A room's node and all below it are drawn while the camera stands in the room itself or in one that sees it.
 * While the camera stands in none, all rooms are drawn. What stands outside the listed nodes belongs to the room of its place, or is always drawn.
 * A big room may be listed several times, once for each piece of it that has a view of its own.
 */
export interface RoomRecord {
  /** The node with the room's meshes, as in `NodeRecord.path`. */
  path: string;
  /** The space that belongs to the room: [min, max] of each box. Boxes of different rooms don't overlap. */
  boxes: [Vec3, Vec3][];
  /** Indexes in `rooms` of all entries whose room can be seen from somewhere in this one; further ones of the same room too. */
  sees: number[];
}

/**
 * Light for figures on one stretch of floor: at every `step` metres and at two heights above the floor an ambient cube.
 * A figure takes the grid whose `box` holds its feet, or else the nearest one, and mixes the four cubes round it
 * (mean of both heights). `data` runs through heights, then z, then x; 18 bytes a cube: r, g, b toward +x −x +y −y +z −z;
 * light = (byte / 255)² × scale.
 */
export interface ProbeGrid {
  box: [Vec3, Vec3];
  /** x and z of the first cube. */
  min: [number, number];
  step: number;
  nx: number;
  nz: number;
  /** Heights above the floor. */
  heights: number[];
  scale: number;
  data: number[];
}

export interface NodeRecord {
  /** Names from below the root, "crystal/grail/glow"; "" is the root. What doesn't exist is made, parents too. */
  path: string;
  /** False: switched off until the game switches it on. */
  active?: boolean;
  position?: Vec3;
  rotation?: Vec3;
  scale?: Vec3;
  collider?: ColliderRecord;
  camera?: { fov: number; near: number; far: number };
  particles?: ParticleRecord;
  /** Lights figures within `reach` metres while the node is on. */
  lamp?: { color: string | Vec3; reach: number };
  /** A flat picture that always faces the camera (or stands upright, or lies on the ground). */
  sprite?: SpriteRecord;
  /** A still mesh that many nodes share, by name: made of the glb's node of that name. */
  instanceOf?: string;
  /** Another model of the same folder that stands on this node, "hero.lh". It stays loaded when this one goes. */
  prefab?: string;
  /** A ribbon that follows the node while it moves. */
  trail?: { seconds: number; width: number; color: string; map?: string };
}

/** The mesh of the node and of all below it, for rays only. The game sets groups at run time by node name; these are the first values. */
export interface ColliderRecord {
  group?: number;
  canCollideWith?: number;
  /** False: the mesh is only there for rays and is never drawn. */
  visible?: boolean;
}

export interface AnimatorRecord {
  /** The node that carries the animator, as in `NodeRecord.path`. Bones and nodes below it are animated. */
  path: string;
  /** A glb of the same folder with clips that several models share; the model's own clips come first. */
  clips?: string;
  /** Played when the prefab appears. */
  start?: string;
  /** Clips that loop; the others hold their last pose. */
  loops?: string[];
  /** Calls a method of the scripts on the animator's node when the clip passes a time. */
  events?: Record<string, { time: number; call: string }[]>;
  /** Clips written as key frames instead of in a glb: for effects, camera shots and doors. */
  tracks?: Record<string, TrackClip>;
}

/** Moves nodes by key frames. `active` switches at its keys, everything else runs evenly between them. */
export interface TrackClip {
  duration: number;
  /** Paths as in `NodeRecord.path`. */
  tracks: { path: string; property: 'position' | 'rotation' | 'scale' | 'opacity' | 'active' | 'color'; times: number[]; values: number[][]; smooth?: boolean }[];
}

/** `x.lmat`, a material that isn't part of a model, is read from `x.json`, a record of this form without pictures. */
export interface MaterialRecord {
  /**
   * baked: a still surface with its light painted in · figure: lit by the scene's ambient cubes, with a moon rim ·
   * unlit: the picture as it is · glow: added onto what is behind · crystal: glass that shines from within ·
   * cloud: transparent, without depth · water: a moving, shining surface ·
   * pool: still water; its picture is the sky · leaves: baked, and moved by the wind where the tint's alpha is below 1
   */
  kind: 'baked' | 'figure' | 'unlit' | 'glow' | 'crystal' | 'cloud' | 'water' | 'pool' | 'leaves';
  /** A picture in the same folder. */
  map?: string;
  /** Second picture for what shines in the dark (eyes, embers), on the same uv. */
  glowMap?: string;
  lightMap?: string;
  /** How many light units pure white in the light map stands for. */
  lightMapScale?: number;
  color?: string | Vec3;
  opacity?: number;
  /** Pixels under this alpha are left out. */
  alphaTest?: number;
  doubleSided?: boolean;
  /** Texture units a second. */
  scroll?: [number, number];
  /** 0 to 1: a polished floor that mirrors the room. */
  gloss?: number;
  /** Gives way where it stands between the lens and whom it follows. For posts and the like: graphics cards draw it more slowly. */
  yields?: true;
  /** Gives way, and yet one looks along it as along a wall: a roof. */
  broad?: true;
  /** False: fog never covers it, as with the moon and the sky. */
  fog?: false;
  /**
   * Nearer to the eye than so many metres it fades away: a sheet of light in the air shall not show its edge, nor a lantern fill the
   * picture. A figure or water does so as a whole, once the lens that follows somebody stands so near to its upright axis.
   */
  clearWithin?: number;
}

export interface SpriteRecord {
  map: string;
  width: number;
  height: number;
  color?: string | Vec3;
  opacity?: number;
  /** Added onto what is behind unless false. */
  additive?: boolean;
  facing?: 'camera' | 'upright' | 'ground' | 'fixed';
  /** Flickers like a flame by this share of its size. */
  flicker?: number;
  /** Many sprites of one kind, such as the candle flames of a room: their places, drawn in one call. Each flickers by itself. */
  at?: Vec3[];
}

/** A particle system. Starts anew each time its node is switched on, and costs nothing while it is off. */
export interface ParticleRecord {
  map: string;
  additive?: boolean;
  /** Seconds before the first particle. */
  startDelay?: number;
  /** Seconds during which particles are born; with `loop` it begins again. */
  duration: number;
  loop?: boolean;
  /** Looks as if it had been going on for one `duration` when it's first seen: dust in a room, smoke over a chimney. */
  prewarm?: boolean;
  max: number;
  /** Particles a second, and particles at once at given times. */
  rate?: number;
  bursts?: { time: number; count: number }[];
  life: Range;
  /** Where they are born, and which way they first fly: out of the shape, or along `direction`. On a ring, those of one burst stand evenly. */
  shape: { kind: 'point' | 'sphere' | 'ring' | 'disc' | 'box' | 'cone'; size: Vec3; angle?: number };
  direction?: Vec3;
  speed: Range;
  size: Range;
  /** Multiplies the size over the life, evenly between the values: [0, 1, .2]. */
  sizeOverLife?: number[];
  /** Seconds in which each grows from nothing, however long it lives. */
  appear?: number;
  /** Several: from one to the next over the life. */
  color: string | string[];
  /** Multiplies the colour: above 1 the brightest part of the picture burns white. */
  light?: number;
  /** Over the life, as `sizeOverLife`. */
  alphaOverLife?: number[];
  gravity?: number;
  drag?: number;
  /** Degrees at birth, and degrees a second. */
  angle?: Range;
  spin?: Range;
  /** Wanders sideways by so many metres a second. */
  turbulence?: number;
  /** Degrees a second that all of them turn round the node's upright axis. Not for those that stay in the world. */
  swirl?: number;
  /** The picture is a sheet of columns × rows, played once over the life, each picture fading into the next. */
  sheet?: [number, number];
  /** Each shows one of these pictures of the sheet all its life, instead of playing it. */
  cells?: number[];
  /** Particles stretch along their flight by this many seconds of it. */
  stretch?: number;
  /** Drawn as if they were so many metres nearer to the eye, but no larger: the figure in their midst doesn't hide them. */
  nearer?: number;
  /** True: they stay in the world when the node moves on. */
  world?: boolean;
  facing?: 'camera' | 'upright' | 'ground';
}

export type Vec3 = [number, number, number];
export type Range = number | [number, number];

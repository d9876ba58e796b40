/**
 * The file next to a model: `scene/Conventional/crystal1.lh` is read from `crystal1.json`, which has this form, and from
 * the `.glb` that it names. Scenes (`.ls`) have the same form. The art scripts write these files.
 *
 * Vectors are in metres, right-handed, with y up. Angles are in degrees `[pitch, yaw, roll]`, times in seconds. Colours
 * are `#rrggbb`, or linear `[r, g, b]` for lights that may be brighter than white.
 */
export interface PrefabRecord {
  /** The root node's name; the file's base name when absent. */
  name?: string;
  /** A .glb file in the same folder. Its top nodes become the root's children. */
  glb?: string;
  /** If true, the .glb has a single top node, which becomes the root itself. */
  glbIsRoot?: boolean;
  /** Additional nodes, and properties for nodes of the .glb. Applied in order. */
  nodes?: NodeRecord[];
  /** The material for each material name in the .glb. */
  materials?: Record<string, MaterialRecord>;
  /** Plays the model's clips. There are several if parts of the model move independently, as in a crystal. */
  animator?: AnimatorRecord | AnimatorRecord[];
  /** Scenes only. */
  fog?: { color: string; near: number; far: number };
  /** Scenes only: brightness of the whole picture. 1.02 suits a hall, 1.2 a night outdoors. */
  exposure?: number;
  /** Scenes only: how dark the edges of the picture are, from 0 to 1. Places with fog have 0.8. */
  vignette?: number;
  /** The baked light for figures: a file in the same folder with a `ProbeGrid[]`. */
  probes?: string;
  /** Scenes only: the parts of a big building, so that only what the camera can see is drawn. */
  rooms?: RoomRecord[];
}

/**
 * A room's node is drawn while the camera is in this room or in one that sees it. If the camera is in no room, all are
 * drawn. Nodes that aren't listed belong to the room at their position, or are always drawn. A large room can have
 * several entries, one for each part with its own view.
 */
export interface RoomRecord {
  /** The node with the room's meshes; see `NodeRecord.path`. */
  path: string;
  /** The room's space as boxes: [min, max]. Boxes of different rooms mustn't overlap. */
  boxes: [Vec3, Vec3][];
  /** The indices in `rooms` of all entries that can be seen from anywhere in this one, including other parts of the same room. */
  sees: number[];
}

/**
 * Baked light for figures on one part of the floor: an ambient cube every `step` metres, at two heights. A figure uses
 * the grid whose `box` contains its feet, or else the nearest one, and interpolates the four cubes around it (mean of
 * both heights).
 * `data` is ordered by height, then z, then x, with 18 bytes per cube: r, g, b for +x −x +y −y +z −z. Light = (byte /
 * 255)² × scale.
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
  /** The names from the root down, such as "crystal/grail/glow"; "" is the root itself. Missing nodes are created. */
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
  /** A flat picture. By default it faces the camera. */
  sprite?: SpriteRecord;
  /** Another model from the same folder that is placed here, such as "hero.lh". It stays loaded when this one is released. */
  prefab?: string;
  /** A ribbon that follows the node while it moves. */
  trail?: { seconds: number; width: number; color: string; map?: string };
}

/** A mesh for rays, made from the node and everything below it. These are initial values: the game sets the groups by node name. */
export interface ColliderRecord {
  group?: number;
  canCollideWith?: number;
  /** False: the mesh is only there for rays and is never drawn. */
  visible?: boolean;
}

export interface AnimatorRecord {
  /** The animator's node; see `NodeRecord.path`. It animates this node and those below it. */
  path: string;
  /** A glb of the same folder with clips that several models share; the model's own clips come first. */
  clips?: string;
  /** Played when the prefab appears. */
  start?: string;
  /** Clips that loop; the others hold their last pose. */
  loops?: string[];
  /** Methods of scripts on the animator's node that are called at certain times of a clip. */
  events?: Record<string, { time: number; call: string }[]>;
  /** Clips that are written as keyframes instead of in a .glb: for effects, camera moves and doors. */
  tracks?: Record<string, TrackClip>;
}

/** A clip with keyframes. */
export interface TrackClip {
  /** The time in seconds in which particles are created. */
  duration: number;
  /** For paths see `NodeRecord.path`. */
  tracks: { path: string; property: 'position' | 'rotation' | 'scale' | 'opacity'; times: number[]; values: number[][]; smooth?: boolean }[];
}

/** The form of a material in a record. `x.lmat`, a material without a model, is read from `x.json`, which has this form but no textures. */
export interface MaterialRecord {
  /**
   * baked: scenery with a light map; figure: lit by the scene's ambient cubes, with moonlight at the edge; unlit: no
   * lighting; glow: added to the background; beam: light in the air, added too, but it never burns out a bright
   * background; crystal: glass that glows from inside; cloud: transparent, without writing depth; water: moving, shining
   * water; pool: still water, whose texture is the sky; leaves: baked, and moved by the wind where the vertex colour's
   * alpha is below 1.
   */
  kind: 'baked' | 'figure' | 'unlit' | 'glow' | 'beam' | 'crystal' | 'cloud' | 'water' | 'pool' | 'leaves';
  /** A picture in the same folder. */
  map?: string;
  /** A second texture for parts that glow in the dark, such as eyes and embers, with the same uv. */
  glowMap?: string;
  lightMap?: string;
  /** The light intensity that pure white in the light map stands for. */
  lightMapScale?: number;
  color?: string | Vec3;
  opacity?: number;
  /** Pixels with lower alpha aren't drawn. */
  alphaTest?: number;
  doubleSided?: boolean;
  /** Scrolling speed, in texture widths per second. */
  scroll?: [number, number];
  /** From 0 to 1: how strongly a polished floor reflects the room. */
  gloss?: number;
  /** Leaves a gap if it hides the figure that the camera follows. For posts and similar things only, because it slows down drawing. */
  yields?: true;
  /** Blends mipmaps although `yields` is set. For large surfaces that are seen at a flat angle, such as roofs. */
  broad?: true;
  /** False: never covered by fog, such as the moon and the sky. */
  fog?: false;
  /**
   * Fades out within this distance from the camera, in metres, so that a sheet of light shows no edge and a lantern doesn't
   * fill the picture. Figures and water disappear completely when the camera is this near to their vertical axis.
   */
  clearWithin?: number;
}

export interface SpriteRecord {
  map: string;
  width: number;
  height: number;
  color?: string | Vec3;
  opacity?: number;
  /** By default its light is added to the background. */
  additive?: boolean;
  facing?: 'camera' | 'upright' | 'ground' | 'fixed';
  /** How much the size flickers, as a share of it, like a flame. */
  flicker?: number;
  /** The positions of many equal sprites that are drawn together, such as a room's candle flames. Each one flickers on its own. */
  at?: Vec3[];
}

/** A particle system. It starts again each time its node is activated, and isn't simulated while it's inactive. */
export interface ParticleRecord {
  map: string;
  additive?: boolean;
  /** Seconds before the first particle. */
  startDelay?: number;
  /** Seconds during which particles are born; with `loop` it begins again. */
  duration: number;
  /** Whether the emission starts again after `duration`. */
  loop?: boolean;
  /** Starts as if it had already been running for one `duration`, for dust in a room or smoke above a chimney. */
  prewarm?: boolean;
  max: number;
  /** Particles per second. */
  rate?: number;
  /** Particles that are created at once, at certain times. */
  bursts?: { time: number; count: number }[];
  life: Range;
  /** Where particles are created. On a ring, the particles of one burst are evenly spaced. */
  shape: { kind: 'point' | 'sphere' | 'ring' | 'disc' | 'box'; size: Vec3 };
  /** The initial direction of all particles. By default they fly away from the shape. */
  direction?: Vec3;
  speed: Range;
  size: Range;
  /** Factors on the size over the lifetime, evenly spaced, such as [0, 1, .2]. */
  sizeOverLife?: number[];
  /** Seconds in which a particle grows to its size, whatever its lifetime is. */
  appear?: number;
  /** With several colours, the particle changes from one to the next over its lifetime. */
  color: string | string[];
  /** A factor on the colour. Above 1 the brightest parts become white. */
  light?: number;
  /** Like `sizeOverLife`, for alpha. */
  alphaOverLife?: number[];
  gravity?: number;
  drag?: number;
  /** The initial angle in degrees. */
  angle?: Range;
  /** The rotation in degrees per second. */
  spin?: Range;
  /** Random sideways movement, in metres per second. */
  turbulence?: number;
  /** Rotation of all particles around the node's vertical axis, in degrees per second. Not for particles with `world`. */
  swirl?: number;
  /**
   * The texture consists of columns × rows pictures. They're shown one after another over the lifetime, with smooth
   * transitions.
   */
  sheet?: [number, number];
  /** Each particle shows one of these cells all the time, instead of playing the sheet. */
  cells?: number[];
  /** Stretches particles along their direction, by the distance that they fly in this many seconds. */
  stretch?: number;
  /** Draws particles as if they were this many metres closer to the camera, but not larger. So a figure in the middle doesn't hide them. */
  nearer?: number;
  /** True: particles stay where they are in the world when the node moves. */
  world?: boolean;
  facing?: 'camera' | 'upright' | 'ground';
}

export type Vec3 = [number, number, number];
export type Range = number | [number, number];

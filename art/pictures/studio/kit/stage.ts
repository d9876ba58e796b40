import { loader } from '../../../../src/engine/assets/Loader.ts';
import { engine } from '../../../../src/engine/Engine.ts';
import { Vector3 } from '../../../../src/engine/math/Vector3.ts';
import { Drawable } from '../../../../src/engine/scene/Drawable.ts';
import { findPart } from '../../../../src/engine/scene/findPart.ts';
import type { Node3D } from '../../../../src/engine/scene/Node3D.ts';
import type { Prefab } from '../../../../src/engine/scene/Prefab.ts';
import { clock } from '../../../../src/engine/time/clock.ts';
import { GameManager } from '../../../../src/match/GameManager.ts';

/** A position in the map, in metres. */
export type Place = readonly [x: number, y: number, z: number];

export const scene = GameManager.instance.mapMgr.curMap.scene3d;

/** Objects of the studio that stay in the scene for all pictures. */
const lasting = new Set<Node3D>();
export function bring(node: Node3D): Node3D {
  lasting.add(node);
  return scene.addChild3D(node);
}

/** Functions that undo the changes for one picture. */
const things: { destroy(): void }[] = [];
export const addThing = (thing: { destroy(): void }): unknown => things.push(thing);

const { roleEntity, machines } = GameManager.instance;
const ofMatch: readonly (Node3D | null | undefined)[] = [roleEntity!.sp, ...machines.map(({ sp }) => sp)];
/** The initial state of the map. */
const map = scene.root.children.filter(node => node.active && !ofMatch.includes(node) && !node.name.startsWith('ef_'));

let isMapGone = false;
/** True while the map is hidden. Figures need no shadow then, because there is no ground. */
export const isBare = (): boolean => isMapGone;

/** Removes everything from the last picture, and shows the map or an empty scene. Time is stopped. */
export function clear(isBare: boolean): void {
  isMapGone = isBare;
  engine.isHeld = true;
  clock.pause('studio');
  for (const thing of things.splice(0).reverse()) thing.destroy(); // the last change first
  for (const node of scene.root.children) if (!lasting.has(node)) node.active = !isBare && map.includes(node);
}

/** Hides the map, for pictures that build their own landscape. */
export function leaveMap(): void {
  for (const node of map) node.active = false;
}

export const part = (name: string): Node3D => findPart(scene.root, [name])!;

export const vector = (place: Place | Vector3): Vector3 => (place instanceof Vector3 ? place.clone() : new Vector3(...place));

/** The angle in degrees that turns a figure at `from` towards `to`. */
export const facing = (from: Place, to: Place): number => (Math.atan2(to[0] - from[0], to[2] - from[2]) * 180) / Math.PI;

/** Adds one of the game's models. */
export async function put(model: string, at: Place, yaw = 0, scale = 1): Promise<Node3D> {
  const url = `scene/Conventional/${model}.lh`;
  await loader.load([url]);
  const node = scene.addChild3D(loader.getRes<Prefab>(url)!.instantiate());
  addThing(node);
  node.transform.position = vector(at);
  node.transform.rotationEuler = new Vector3(0, yaw, 0);
  node.transform.localScale = new Vector3(scale, scale, scale);
  return node;
}

/** Makes an object brighter or darker. */
export function shade(node: Node3D, share: number): void {
  for (const { tint } of node.getComponents<Drawable>(Drawable)) tint.set(share, share, share, tint.w);
  for (const child of node.children) shade(child, share);
}

import { Color } from '../engine/math/Color.ts';
import { engine } from '../engine/Engine.ts';
import { Vector3 } from '../engine/math/Vector3.ts';
import type { Node3D } from '../engine/scene/Node3D.ts';
import { GameManager } from '../match/GameManager.ts';
import { ConfigMgr } from '../services/config/ConfigMgr.ts';
import { NavMeshMgr } from '../world/nav/NavMeshMgr.ts';
import { DrawCount, type DrawCost } from './DrawCount.ts';
import { FRAME_MS } from '../engine/time/frames.ts';
import { playFor } from './playMatch.ts';

export interface ViewCost extends DrawCost {
  /** Pixels in which nothing stands, not even a sky. */
  bare: number;
}

/** The camera has come after the figure. On its way it was in the walls, from where everything is drawn: nobody looks. */
const SETTLED_MS = 300;
const TRIES = 3000;
/** When a polished floor is first seen it draws its room, a side in each frame. In a match that falls into the dark before the start. */
const MIRROR_FRAMES = 6;
/** A single pixel between two walls may be the graphics card's own rounding. */
const FEW = 4;
const TELLING = new Color(0, 1, 0);

/** Goes over the whole floor of the present map, looks all round at each spot, and tells what each view cost and whether it has holes. The company goes along. */
export async function mapRound(metresApart: number, views: number, company?: Node3D): Promise<Record<string, ViewCost>> {
  const { roleEntity, mapMgr } = GameManager.instance;
  const { scene3d, mapId } = mapMgr.curMap;
  const costs: Record<string, ViewCost> = {};
  const count = new DrawCount();
  engine.isHeld = true;
  let bare = 0;
  mapMgr.camera!.clearColor = TELLING;
  scene3d.vignette = 0;
  scene3d.drawn.onAfterRender = renderer => (bare = bareIn(renderer.getContext()));
  for (let i = 0; i <= MIRROR_FRAMES; i++) engine.step(FRAME_MS);
  for (const place of spots(ConfigMgr.instance.getSceneNavMesh(mapId), metresApart)) {
    roleEntity!.sp.transform.position = place;
    for (let yaw = 0; yaw < 360; yaw += 360 / views) {
      mapMgr.cameraScript.setCameraPos(yaw, 10);
      if (company) company.transform.position = place;
      if (company) company.transform.rotationEuler = new Vector3(0, -yaw, 0);
      await playFor(SETTLED_MS);
      engine.step(FRAME_MS);
      await playFor(FRAME_MS); // The count ends with the frame after it.
      costs[`${place.toArray().map(Math.round).join(', ')} at ${yaw}°`] = { ...count.take(), bare };
    }
  }
  engine.isHeld = false;
  return costs;
}

/** For people. */
export function toldOf(costs: Record<string, ViewCost>): string {
  const views = Object.entries(costs);
  const most = (of: (cost: ViewCost) => number) => views.reduce((a, b) => (of(b[1]) > of(a[1]) ? b : a));
  const [drawsAt, { draws }] = most(cost => cost.draws);
  const [trianglesAt, { triangles }] = most(cost => cost.triangles);
  const holes = views.filter(([, { bare }]) => bare > FEW).sort(([, a], [, b]) => b.bare - a.bare);
  return [
    `${views.length} views; at most ${draws} draw calls (${drawsAt}) and ${triangles} triangles (${trianglesAt})`,
    `The bare background shows in ${holes.length} of them${holes.length > 0 ? ':' : '.'}`,
    ...holes.map(([view, { bare }]) => `  ${bare} pixels from ${view}`),
  ].join('\n');
}

/** Places all over the floor that keep their distance from each other. */
function spots(floor: string, metresApart: number): Vector3[] {
  const found: Vector3[] = [];
  for (let i = 0; i < TRIES; i++) {
    const place = NavMeshMgr.instance.patrol.getRandomNode(floor, 0);
    if (found.every(other => Vector3.distance(place, other) >= metresApart)) found.push(place);
  }
  return found;
}

function bareIn(gl: WebGLRenderingContext | WebGL2RenderingContext): number {
  const { drawingBufferWidth: width, drawingBufferHeight: height } = gl;
  const pixels = new Uint8Array(width * height * 4);
  gl.readPixels(0, 0, width, height, gl.RGBA, gl.UNSIGNED_BYTE, pixels);
  let count = 0;
  for (let i = 0; i < pixels.length; i += 4) if (pixels[i + 1]! > 250 && pixels[i]! < 90 && pixels[i + 2]! < 90) count++;
  return count;
}

import { Color } from '../engine/math/Color.ts';
import { engine } from '../engine/Engine.ts';
import { Vector3 } from '../engine/math/Vector3.ts';
import type { Node3D } from '../engine/scene/Node3D.ts';
import { FRAME_MS } from '../engine/time/frames.ts';
import { GameManager } from '../match/GameManager.ts';
import { DrawCount, type DrawCost } from './DrawCount.ts';
import { playFor } from './playMatch.ts';

/** A position of the player, and the direction of the view in degrees. */
export type LookedAt = readonly [x: number, y: number, z: number, yaw: number];

export interface ViewCost extends DrawCost {
  /** Pixels in which nothing was drawn, not even the sky. */
  bare: number;
}

/** How long the camera needs to follow. Meanwhile it may be inside a wall, from where everything would be drawn. */
const SETTLED_MS = 300;
const TELLING = new Color(0, 1, 0);

/** Measures what these views of the map cost, and whether they have holes. `company` follows the player. */
export async function viewCosts(views: Iterable<LookedAt>, company?: Node3D): Promise<Record<string, ViewCost>> {
  const { roleEntity, mapMgr } = GameManager.instance;
  const { scene3d } = mapMgr.curMap;
  const costs: Record<string, ViewCost> = {};
  const count = new DrawCount();
  let bare = 0;
  let timesDrawn = 0;
  engine.isHeld = true;
  mapMgr.camera!.clearColor = TELLING;
  scene3d.vignette = 0;
  scene3d.drawn.onAfterRender = renderer => {
    bare = bareIn(renderer.getContext());
    timesDrawn++;
  };
  for (const [x, y, z, yaw] of views) {
    const place = new Vector3(x, y, z);
    roleEntity!.sp.transform.position = place;
    mapMgr.cameraScript.setCameraPos(yaw, 10);
    if (company) company.transform.position = place;
    if (company) company.transform.rotationEuler = new Vector3(0, -yaw, 0);
    await playFor(SETTLED_MS);
    // The reflection of a polished floor is created when it's first visible, which needs additional draw calls. In a
    // match that happens while the screen is black.
    do {
      count.take();
      timesDrawn = 0;
      engine.step(FRAME_MS);
      await playFor(FRAME_MS); // The counters include the frame after this.
    } while (timesDrawn > 1);
    costs[`${[x, y, z].map(at => at.toFixed(1)).join(', ')} at ${yaw}°`] = { ...count.take(), bare };
  }
  engine.isHeld = false;
  return costs;
}

function bareIn(gl: WebGLRenderingContext | WebGL2RenderingContext): number {
  const { drawingBufferWidth: width, drawingBufferHeight: height } = gl;
  const pixels = new Uint8Array(width * height * 4);
  gl.readPixels(0, 0, width, height, gl.RGBA, gl.UNSIGNED_BYTE, pixels);
  let count = 0;
  for (let i = 0; i < pixels.length; i += 4) if (pixels[i + 1]! > 250 && pixels[i]! < 90 && pixels[i + 2]! < 90) count++;
  return count;
}

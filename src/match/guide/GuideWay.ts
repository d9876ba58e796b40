import { pool } from '../../engine/core/pool.ts';
import { random } from '../../engine/core/random.ts';
import type { EffectMaterial } from '../../engine/materials/EffectMaterial.ts';
import { Vector3 } from '../../engine/math/Vector3.ts';
import { Vector4 } from '../../engine/math/Vector4.ts';
import { MeshRenderer } from '../../engine/scene/MeshRenderer.ts';
import type { Node3D } from '../../engine/scene/Node3D.ts';
import { stage } from '../../engine/stage/stage.ts';
import { timer } from '../../engine/time/timer.ts';
import { tween } from '../../engine/time/tween.ts';
import { Utils3D } from '../../shell/three/Utils3D.ts';
import { turnTo } from '../../world/entity/facing.ts';
import { NavMeshMgr } from '../../world/nav/NavMeshMgr.ts';
import { castGround } from '../../world/rays/ground.ts';
import type { GameManager } from '../GameManager.ts';

const REFRESH_MS = 1000;
const STRIDE = 1.7;
/** After this many footprints, further stretches of the path get none. */
const ENOUGH = 20;
const ABOVE_FLOOR = 0.1;
/** Footprints are rotated at random by up to this angle, in degrees. */
const SWAY = 5;
const ALPHA = 0.20784;
const FADE_MS = 200;
const NEXT_MS = 100;
/** The height on the screen at which the line starts: below the hint. */
const LINE_START = 201;
const LINE_COLOUR = '#ff9595';

const seen = new Vector4();

/** Leads the player to a place, by footprints on the floor and by a line on the screen. */
export class GuideWay {
  /** Where the footprints lead. */
  targetPos: Vector3 | null = null;
  private lineEnd: Vector3 | null = null;
  private footStepSps: Node3D[] = [];

  constructor(private readonly match: GameManager) {}

  /** Shows footprints from the player to this place, and keeps them up to date. */
  startSyncFootStep(target: Vector3): void {
    this.targetPos = target;
    this.sysnFootStep();
    timer.loop(REFRESH_MS, this, this.sysnFootStep);
  }

  stopSyncFootStep(): void {
    timer.clear(this, this.sysnFootStep);
    this.targetPos = null;
    this.fadeOut();
  }

  startDrawGuideLine(target: Vector3): void {
    this.lineEnd = target;
    timer.frameLoop(1, this, this._drawGuideLine);
  }

  stopDrawGuideLine(): void {
    timer.clear(this, this._drawGuideLine);
    this.match.gameViewMgr.showGuideLine(false);
  }

  end(): void {
    this.stopSyncFootStep();
    this.stopDrawGuideLine();
  }

  private sysnFootStep(): void {
    this.fadeOut();
    const { roleEntity } = this.match;
    if (!roleEntity || !this.targetPos || roleEntity.stateSystem.isHide) return;
    const path = NavMeshMgr.instance.findPath(roleEntity.sp.transform.position, this.targetPos);
    const places = strides(path.pathPoints);
    path.recover();
    for (let i = 0; i + 1 < places.length; i++) this.setFoot(places[i]!, places[i + 1]!, i);
  }

  private setFoot(place: Vector3, next: Vector3, i: number): void {
    const foot = this.match.mapMgr.createfootStepSp();
    const ground = castGround(place.x, place.y, place.z);
    if (ground.succeeded) place.y = ground.point.y;
    place.y += ABOVE_FLOOR;
    foot.transform.position = place;
    turnTo(foot.transform, next);
    const angles = foot.transform.rotationEuler;
    angles.y += Math.floor(random.next() * (2 * SWAY + 1)) - SWAY;
    foot.transform.rotationEuler = angles;
    this.footStepSps.push(foot);
    const colour = colourOf(foot);
    if (!colour) return;
    colour.a = 0;
    tween.clearAll(colour);
    tween.to(colour, { a: ALPHA }, FADE_MS, { delayMs: i * NEXT_MS });
  }

  private fadeOut(): void {
    this.footStepSps.forEach((foot, i) => {
      const colour = colourOf(foot);
      if (!colour) return giveBack(foot);
      tween.clearAll(colour);
      tween.to(colour, { a: 0 }, FADE_MS, { onEnd: () => giveBack(foot), delayMs: i * NEXT_MS });
    });
    this.footStepSps = [];
  }

  private _drawGuideLine(): void {
    const { gameViewMgr: hud, mapMgr, roleEntity } = this.match;
    const { w, x, y } = mapMgr.camera!.worldToViewportPoint(this.lineEnd!, seen);
    // There's no line to places behind the camera, and none while the player is in a hide point.
    const isSeen = w > 0 && !roleEntity!.stateSystem.isHide;
    // On narrow screens the HUD is smaller than the stage.
    const middle = hud.view.guideLine.globalToLocal({ x: stage.width / 2, y: 0 }).x;
    if (isSeen) hud.drawGuideLine(middle, LINE_START, x, y, LINE_COLOUR, 2);
    hud.showGuideLine(isSeen);
  }
}

/** The places of footprints along a path: several on a long stretch, one at the end of a short one. */
function strides(corners: readonly Vector3[]): Vector3[] {
  const places: Vector3[] = [];
  for (let i = 0; i + 1 < corners.length && places.length <= ENOUGH; i++) {
    const [from, to] = [corners[i]!, corners[i + 1]!];
    const length = from.distanceTo(to);
    if (length <= STRIDE) places.push(new Vector3().copy(to));
    for (let at = STRIDE; at < length; at += STRIDE) places.push(new Vector3().lerpVectors(from, to, at / length));
  }
  return places;
}

function colourOf(foot: Node3D): EffectMaterial['color'] | undefined {
  return (Utils3D.getComponet(foot, MeshRenderer)?.sharedMaterial as EffectMaterial | undefined)?.color;
}

function giveBack(foot: Node3D): void {
  foot.removeSelf();
  pool.give(foot.name, foot);
}

import { Vector3 } from '../../engine/math/Vector3.ts';
import type { Transform } from '../../engine/scene/Transform.ts';
import { clock } from '../../engine/time/clock.ts';
import { freeShare } from './lensRoom.ts';

/** If the camera is closer to the figure than this, it looks down more steeply. */
const CLOSE = 1.7;
/** The largest angle by which it then looks down more steeply, in degrees. */
const DIP = 12;
/** The steepest angle of the view, in degrees. */
export const STEEPEST = 30;
/** If the camera is closer than this, the figure would be below the picture. So the lens moves past its shoulder. */
const LOST = 1.1;
/** At this distance the lens has moved completely past the shoulder. */
const BESIDE = 0.7;
/** How far the lens then moves to the side. */
const ASIDE = 0.6;
/** How far the lens then moves down. */
const DROP = 0.3;
/** Speed of the sideways movement, in metres per millisecond. */
const SPEED = 0.002;
/** The lens only changes to the other shoulder if that gives this much more space, in metres. */
const WORTH_IT = 0.3;

const right = new Vector3();
const end = new Vector3();

/**
 * Moves the lens past the figure's shoulder if a wall behind it leaves no space, because from directly above the figure
 * would be out of view.
 */
export class Shoulder {
  /** The present offset to the right, in metres. Negative values are to the left. */
  private aside = 0;
  private goal = 1;
  private isLoose = true;
  /** The lens's offset along the rig's axes. */
  readonly offset = new Vector3();

  /** Call it after a camera cut, so that the next frame uses the right offset immediately. */
  loosen(): void {
    this.isLoose = true;
  }

  /** Returns the offset for a `lens` at this `distance` behind the figure, which keeps its `face` in view. `size` is 1 for a hider. */
  settle(lens: Vector3, face: Vector3, distance: number, size: number, rig: Transform): Vector3 {
    rig.getRight(right);
    const lost = Math.min(1, Math.max(0, (LOST - distance / size) / (LOST - BESIDE)));
    const wish = lost === 0 ? 0 : this.wish(lens, face, Math.min(ASIDE * size * lost, Math.max(ASIDE, distance)));
    const most = this.isLoose ? Infinity : SPEED * clock.delta;
    this.isLoose = false;
    this.aside += Math.min(most, Math.max(-most, wish - this.aside));
    if (this.aside === 0) return this.offset.set(0, 0, 0) as Vector3;
    const down = (DROP / ASIDE) * Math.abs(this.aside);
    if (freeWay(lens, face, this.aside, down) === 1) return this.offset.set(this.aside, -down, 0) as Vector3;
    // If there's furniture below, the lens only moves sideways.
    return this.offset.set(this.aside * freeWay(lens, face, this.aside, 0), 0, 0) as Vector3;
  }

  /** The offset past the shoulder that has more room. */
  private wish(lens: Vector3, face: Vector3, reach: number): number {
    const room = (side: number) => freeWay(lens, face, side * reach, 0);
    const [there, other] = [room(this.goal), room(-this.goal)];
    if (other > there + (this.aside === 0 ? 0 : WORTH_IT)) this.goal = -this.goal;
    return this.goal * Math.max(there, other) * reach;
  }
}

/** The share of this offset that the lens can move without losing sight of the face. */
function freeWay(lens: Vector3, face: Vector3, aside: number, down: number): number {
  end.copy(lens).addScaledVector(right, aside).y -= down;
  return Math.max(0, Math.min(freeShare(lens, end), freeShare(face, end)));
}

/** The pitch at this distance: steeper from nearby. */
export function pitchAt(distance: number, pitch: number): number {
  return Math.max(pitch, Math.min(STEEPEST, pitch + DIP * Math.max(0, 1 - distance / CLOSE)));
}

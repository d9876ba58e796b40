import { Vector3 } from '../../engine/math/Vector3.ts';
import type { Transform } from '../../engine/scene/Transform.ts';
import { clock } from '../../engine/time/clock.ts';
import { freeShare } from './lensRoom.ts';

/** Nearer than this the lens would look into the back of whom it follows. */
const CLOSE = 1.5;
/** So far it goes past his shoulder, and up. */
const ASIDE = 0.4;
const RISE = 0.3;
/** So much further down it looks, but never more steeply than this. */
const DIP = 12;
const STEEPEST = 30;
/** From one shoulder to the other. */
const CHANGE_MS = 400;
/** The other shoulder must have so much more room. */
const WORTH_IT = 0.3;

const right = new Vector3();
const end = new Vector3();

/** Where there's no room behind him, the lens looks past the shoulder of whom it follows, and not over his head at the floor. */
export class Shoulder {
  /** From the middle: −1 is the left one. */
  private side = 0;
  private goal = 1;
  private isLoose = true;
  /** What is added to the lens's place, in the rig's own directions. */
  readonly offset = new Vector3();

  /** The next frame is the first of another picture. */
  loosen(): void {
    this.isLoose = true;
  }

  /** `lens` is where it stands so far, `distance` behind the figure; `size` is 1 for a hider. */
  settle(lens: Vector3, distance: number, size: number, rig: Transform): Vector3 {
    const closeness = closenessOf(distance);
    this.offset.set(0, 0, 0);
    if (closeness === 0) {
      this.isLoose = true;
      return this.offset;
    }
    rig.getRight(right);
    const reach = ASIDE * size;
    const room = (side: number) => Math.max(0, freeShare(lens, end.copy(lens).addScaledVector(right, side * reach) as Vector3));
    const [there, other] = [room(this.goal), room(-this.goal)];
    if (other > there + (this.isLoose ? 0 : WORTH_IT)) this.goal = -this.goal;
    const best = this.goal * Math.max(there, other);
    const most = this.isLoose ? 2 : (2 * clock.delta) / CHANGE_MS;
    this.isLoose = false;
    this.side += Math.min(most, Math.max(-most, best - this.side));
    const x = this.side * reach * closeness;
    end.copy(lens).addScaledVector(right, x).y += RISE * size * closeness;
    const free = Math.max(0, freeShare(lens, end));
    return this.offset.set(x, RISE * size * closeness, 0).multiplyScalar(free) as Vector3;
  }
}

/** How steeply it looks down from so near. */
export function pitchAt(distance: number, pitch: number): number {
  return Math.max(pitch, Math.min(STEEPEST, pitch + DIP * closenessOf(distance)));
}

function closenessOf(distance: number): number {
  return Math.max(0, 1 - distance / CLOSE);
}

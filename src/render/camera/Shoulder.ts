import { Vector3 } from '../../engine/math/Vector3.ts';
import type { Transform } from '../../engine/scene/Transform.ts';
import { clock } from '../../engine/time/clock.ts';
import { freeShare } from './lensRoom.ts';

/** Nearer than this the lens would look into the back of whom it follows. */
const CLOSE = 1.5;
/** It goes past his shoulder until he's seen at the picture's edge: by his width, and more the farther it stands behind him. */
const WIDTH = 0.32;
const SLANT = 0.6;
const FARTHEST = 0.6;
/** And so far down to it. */
const DROP = 0.25;
/** So much further down it looks, but never more steeply than this. */
const DIP = 5;
const STEEPEST = 30;
/** Metres in a millisecond, from one shoulder to the other. */
const SPEED = 0.003;
/** The other shoulder must have so much more room. */
const WORTH_IT = 0.3;

const right = new Vector3();
const end = new Vector3();

/** Where there's no room behind him, the lens looks past the shoulder of whom it follows, and not over his head at the floor. */
export class Shoulder {
  /** Metres from the middle: below 0 it's the left one. */
  private aside = 0;
  private goal = 1;
  private isLoose = true;
  /** What is added to the lens's place, in the rig's own directions. */
  readonly offset = new Vector3();
  /** How far it looks past him, and not into his back: from 0 to 1. */
  past = 0;

  /** The next frame is the first of another picture. */
  loosen(): void {
    this.isLoose = true;
  }

  /** `lens` is where it stands so far, `distance` behind the figure; `size` is 1 for a hider. */
  settle(lens: Vector3, distance: number, size: number, rig: Transform): Vector3 {
    rig.getRight(right);
    const wish = this.wish(lens, asideAt(distance / size) * size);
    const most = this.isLoose ? Infinity : SPEED * clock.delta;
    this.isLoose = false;
    this.aside += Math.min(most, Math.max(-most, wish - this.aside));
    const y = -DROP * size * closenessOf(distance);
    if (this.aside === 0 && y === 0) {
      this.past = 0;
      return this.offset.set(0, 0, 0) as Vector3;
    }
    const low = this.freeWay(lens, y);
    // Furniture under the lens holds it up, but not behind his head. A hunter's would stand in the tops of wardrobes.
    const aside = this.aside * (low < 1 && size <= 1 && this.freeWay(lens, 0) === 1 ? 1 : low);
    this.past = Math.min(1, Math.abs(aside) / (WIDTH * size));
    return this.offset.set(aside, y * low, 0) as Vector3;
  }

  /** How much of the way past him is free. */
  private freeWay(lens: Vector3, y: number): number {
    end.copy(lens).addScaledVector(right, this.aside).y += y;
    return Math.max(0, freeShare(lens, end));
  }

  /** Past the shoulder that has more room. */
  private wish(lens: Vector3, reach: number): number {
    if (reach === 0) return 0;
    const room = (side: number) => Math.max(0, freeShare(lens, end.copy(lens).addScaledVector(right, side * reach) as Vector3));
    const [there, other] = [room(this.goal), room(-this.goal)];
    if (other > there + (this.aside === 0 ? 0 : WORTH_IT)) this.goal = -this.goal;
    return this.goal * Math.max(there, other) * reach;
  }
}

/** How steeply it looks down from so near. */
export function pitchAt(distance: number, pitch: number): number {
  return Math.max(pitch, Math.min(STEEPEST, pitch + DIP * closenessOf(distance)));
}

/** For a hider. It begins softly. */
function asideAt(distance: number): number {
  return Math.min(FARTHEST, WIDTH + SLANT * distance) * Math.min(1, 2 * closenessOf(distance));
}

function closenessOf(distance: number): number {
  return Math.max(0, 1 - distance / CLOSE);
}

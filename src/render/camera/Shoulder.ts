import { Vector3 } from '../../engine/math/Vector3.ts';
import type { Transform } from '../../engine/scene/Transform.ts';
import { clock } from '../../engine/time/clock.ts';
import { freeShare } from './lensRoom.ts';

/** Nearer than this it looks further down to him, by so many degrees at most, but never more steeply than the last. */
const CLOSE = 1.7;
const DIP = 8;
const STEEPEST = 30;
/** Still nearer, nothing of him would be seen: from here on the lens goes past his shoulder and down to it, and is there at the second. */
const LOST = 0.9;
const BESIDE = 0.4;
const ASIDE = 0.6;
const DROP = 0.3;
/** Metres in a millisecond, from one shoulder to the other. */
const SPEED = 0.002;
/** The other shoulder must have so much more room. */
const WORTH_IT = 0.3;

const right = new Vector3();
const end = new Vector3();

/** Who stands right before a wall is looked past: over his head one would see nothing of him. */
export class Shoulder {
  /** Metres from the middle: below 0 it's the left one. */
  private aside = 0;
  private goal = 1;
  private isLoose = true;
  /** What is added to the lens's place, in the rig's own directions. */
  readonly offset = new Vector3();

  /** The next frame is the first of another picture. */
  loosen(): void {
    this.isLoose = true;
  }

  /** `lens` is where it stands so far, `distance` behind the figure; `size` is 1 for a hider. From there, too, his `face` must be seen. */
  settle(lens: Vector3, face: Vector3, distance: number, size: number, rig: Transform): Vector3 {
    rig.getRight(right);
    const lost = Math.min(1, Math.max(0, (LOST - distance / size) / (LOST - BESIDE)));
    const wish = lost === 0 ? 0 : this.wish(lens, face, ASIDE * size * lost);
    const most = this.isLoose ? Infinity : SPEED * clock.delta;
    this.isLoose = false;
    this.aside += Math.min(most, Math.max(-most, wish - this.aside));
    if (this.aside === 0) return this.offset.set(0, 0, 0) as Vector3;
    const down = (DROP / ASIDE) * Math.abs(this.aside);
    if (freeWay(lens, face, this.aside, down) === 1) return this.offset.set(this.aside, -down, 0) as Vector3;
    // Furniture under the lens holds it up.
    return this.offset.set(this.aside * freeWay(lens, face, this.aside, 0), 0, 0) as Vector3;
  }

  /** Past the shoulder that has more room. */
  private wish(lens: Vector3, face: Vector3, reach: number): number {
    const room = (side: number) => freeWay(lens, face, side * reach, 0);
    const [there, other] = [room(this.goal), room(-this.goal)];
    if (other > there + (this.aside === 0 ? 0 : WORTH_IT)) this.goal = -this.goal;
    return this.goal * Math.max(there, other) * reach;
  }
}

/** How much of the way past him is free. */
function freeWay(lens: Vector3, face: Vector3, aside: number, down: number): number {
  end.copy(lens).addScaledVector(right, aside).y -= down;
  return Math.max(0, Math.min(freeShare(lens, end), freeShare(face, end)));
}

/** How steeply it looks down from so near. */
export function pitchAt(distance: number, pitch: number): number {
  return Math.max(pitch, Math.min(STEEPEST, pitch + DIP * Math.max(0, 1 - distance / CLOSE)));
}

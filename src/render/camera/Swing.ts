import { Vector3 } from '../../engine/math/Vector3.ts';
import { easeOfFrame, framesPassed } from '../../engine/time/frames.ts';
import { DegToRad } from '../../shell/numbers/values.ts';
import { edge } from './edge.ts';
import { CLEARANCE, freeShare } from './lensRoom.ts';

/** Free space that the lens needs behind a hider, in metres. */
const NEED = 1.6;
/** The largest angle by which the lens moves around the figure. */
const FARTHEST = DegToRad(105);
/** Step of the search for a free angle. */
const STEP = DegToRad(15);
/** Steps that then find the angle at which the wall ends. */
const REFINEMENTS = 4;
/** The lens goes this much farther than necessary, so that it doesn't touch the wall. */
const MARGIN = DegToRad(6);
/** The lens only changes to the figure's other side if its way there is shorter by this angle. */
const WORTH_IT = DegToRad(15);
/** An angle without any free space is rated like one that is farther by this much. */
const BLOCKED = 10;
/** The share of the remaining way around the figure that is done in 1/60 second. */
const EASE = 0.1;
/** The lens's greatest speed on its way around the figure, in metres per 1/60 second. */
const SPEED = 0.05;

const UP = new Vector3(0, 1, 0);
const lens = new Vector3();
const end = new Vector3();
const aside = new Vector3();

/**
 * Moves the lens around the figure if a wall behind the figure leaves no space for it. So it glides along the wall, and
 * the figure stays visible.
 */
export class Swing {
  /** The present angle in radians. Positive values are to the figure's right. */
  private angle = 0;
  private lastYaw = 0;
  private isLoose = true;

  /** Call it after a camera cut, so that the next frame uses the right angle immediately. */
  loosen(): void {
    this.isLoose = true;
  }

  /**
   * Returns the angle by which to turn the way `back` from the `eye` to the lens, so that there's room for the lens and
   * it sees the `chest`. `size` is 1 for a hider, and `distance` is the lens's present one.
   */
  settle(eye: Vector3, chest: Vector3, back: Vector3, size: number, distance: number): number {
    const need = (NEED * size) / back.length();
    const room = (angle: number) => {
      lens.copy(back).applyAxisAngle(UP, angle);
      aside.set(lens.z, 0, -lens.x).setLength(CLEARANCE);
      lens.add(eye);
      const sides = [-1, 1].map(side => freeShare(eye, end.copy(lens).addScaledVector(aside, side) as Vector3));
      return Math.min(1, Math.min(freeShare(chest, lens), ...sides) / need);
    };
    const goal = room(0) < 1 ? this.goal(room) : 0;
    const yaw = Math.atan2(back.x, back.z);
    if (this.isLoose) this.angle = goal;
    // Next to a wall, the lens stays where it is while the player turns the view.
    else if (goal !== 0) this.angle -= Math.atan2(Math.sin(yaw - this.lastYaw), Math.cos(yaw - this.lastYaw));
    this.lastYaw = yaw;
    this.isLoose = false;
    const most = (SPEED * framesPassed()) / Math.max(CLEARANCE, distance);
    return (this.angle += Math.min(most, Math.max(-most, (goal - this.angle) * easeOfFrame(EASE))));
  }

  /** The nearest angle with enough room. If there is none, the one with the most room. */
  private goal(room: (angle: number) => number): number {
    let best = 0;
    let least = Infinity;
    const present = this.isLoose || this.angle >= 0 ? 1 : -1;
    for (const side of [present, -present]) {
      const detour = side === present || this.isLoose ? 0 : WORTH_IT;
      for (let angle = STEP, free = 0; free < 1 && angle <= FARTHEST && angle - STEP + detour < least; angle += STEP) {
        free = room(side * angle);
        const way = free < 1 ? angle : edge(angle - STEP, angle, REFINEMENTS, between => room(side * between) >= 1) + MARGIN;
        const cost = way + BLOCKED * (1 - free) + detour;
        if (cost >= least) continue;
        least = cost;
        best = side * way;
      }
    }
    return best;
  }
}

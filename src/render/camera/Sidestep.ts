import { Vector3 } from '../../engine/math/Vector3.ts';
import { easeOfFrame } from '../../engine/time/frames.ts';
import { CLEARANCE, firstHit } from './lensRoom.ts';

/** Walls to the left and right that are farther away than this don't matter. In metres. */
const REACH = 1.4;
/** The smallest distance that the lens keeps from walls to its left and right, in metres. */
const LEAST = CLEARANCE + 0.05;
/** The share of the remaining way that is done in 1/60 second. */
const EASE = 0.1;

const end = new Vector3();

/**
 * Moves the lens past the figure's shoulder, away from a wall beside it, to the middle of the space there. When the player
 * then turns, and the wall gets behind the figure, the lens has more room there.
 */
export class Sidestep {
  /** The present way to the right, in metres. Negative values are to the left. */
  private aside = 0;
  private isCut = true;

  /** Call it after a camera cut, so that the next frame uses the right way immediately. */
  cut(): void {
    this.isCut = true;
  }

  /** Returns how far to the right of the figure's `eye` the lens is. */
  settle(eye: Vector3, toRight: Vector3): number {
    const room = (side: number) => {
      const wall = firstHit(eye, end.copy(eye).addScaledVector(toRight, side * REACH));
      return wall.succeeded ? eye.distanceTo(wall.point) : REACH;
    };
    const [left, right] = [-room(-1), room(1)];
    const goal = (left + right) / 2;
    this.aside += (goal - this.aside) * (this.isCut ? 1 : easeOfFrame(EASE));
    this.isCut = false;
    return (this.aside = within(left + LEAST, right - LEAST, this.aside));
  }
}

/** The nearest number to `value` between these limits. If the gap is too narrow for the lens, its middle. */
function within(least: number, most: number, value: number): number {
  return least > most ? (least + most) / 2 : Math.min(most, Math.max(least, value));
}

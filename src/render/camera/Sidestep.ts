import { Vector3 } from '../../engine/math/Vector3.ts';
import { easeOfFrame } from '../../engine/time/frames.ts';
import { CLEARANCE, meets } from './lensRoom.ts';

/** The distance that the lens keeps from walls to its left and right if there's room, in metres. */
const WISH = 1.4;
/** The distance that it always keeps. */
const LEAST = CLEARANCE + 0.05;
/** The share of the remaining way that is done in 1/60 second. */
const EASE = 0.1;

const end = new Vector3();

/**
 * Moves the lens past the figure's shoulder, away from a wall beside it. When the player then turns, and the wall gets
 * behind the figure, the lens has more room there.
 */
export class Sidestep {
  /** The present way to the right, in metres. Negative values are to the left. */
  private aside = 0;
  private isLoose = true;

  /** Call it after a camera cut, so that the next frame uses the right way immediately. */
  loosen(): void {
    this.isLoose = true;
  }

  /** Returns how far to the right of the figure's `eye` the lens is. */
  settle(eye: Vector3, toRight: Vector3): number {
    const room = (side: number) => {
      const wall = meets(eye, end.copy(eye).addScaledVector(toRight, side * WISH) as Vector3);
      return wall.succeeded ? eye.distanceTo(wall.point) : WISH;
    };
    const [left, right] = [-room(-1), room(1)];
    const goal = within(left + WISH, right - WISH, 0);
    this.aside += (goal - this.aside) * (this.isLoose ? 1 : easeOfFrame(EASE));
    this.isLoose = false;
    return (this.aside = within(left + LEAST, right - LEAST, this.aside));
  }
}

/** The nearest number to `value` between these limits. If there's none between them, their middle. */
function within(least: number, most: number, value: number): number {
  return least > most ? (least + most) / 2 : Math.min(most, Math.max(least, value));
}

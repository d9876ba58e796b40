import { Vector3 } from '../../engine/math/Vector3.ts';
import { framesPassed } from '../../engine/time/frames.ts';
import { DegToRad, RadToDeg } from '../../shell/numbers/values.ts';
import { edge } from './edge.ts';

/** The part of the picture in which the figure is kept, as tangents of the angles from its centre. */
const FRAME = { x: 0.75, y: 0.55 };
/** The largest angle by which the view turns toward the figure or back in 1/60 second, in degrees. */
const SPEED = 4;
/** Steps of the search for the smallest turn. With fewer the picture would tremble. */
const STEPS = 12;

const UP = new Vector3(0, 1, 0);
const forward = new Vector3();
const right = new Vector3();
const up = new Vector3();
const angles = new Vector3();

/** Turns the view toward the figure, just far enough to keep its head and shoulders in the picture. */
export class Gaze {
  /** The angles by which the view has turned, in degrees. */
  private pitch = 0;
  private yaw = 0;
  private isLoose = true;

  /** Call it after a camera cut, so that the next frame uses the right angles immediately. */
  loosen(): void {
    this.isLoose = true;
  }

  /**
   * Returns the view's angles in the rig. Without the figure it would look down by `dip` degrees. `torso` and `radius`
   * are a ball that must be in the picture, relative to the lens.
   */
  settle(dip: number, torso: Vector3, radius: number): Vector3 {
    const down = RadToDeg(Math.atan2(-torso.y, Math.hypot(torso.x, torso.z)));
    const aside = RadToDeg(Math.atan2(-torso.x, -torso.z));
    // It looks down first, because to the side it would lose sight of where the figure goes.
    const look = (share: number) => angles.set(-dip - (down - dip) * share, aside * share * share, 0);
    const isSeen = (share: number) => isInFrame(look(share) as Vector3, torso, radius);
    look(isSeen(0) ? 0 : edge(0, 1, STEPS, isSeen));
    const pitch = angles.x + dip - this.pitch;
    const yaw = angles.y - this.yaw;
    const share = this.isLoose ? 1 : Math.min(1, (SPEED * framesPassed()) / Math.hypot(pitch, yaw));
    this.isLoose = false;
    this.pitch += pitch * share;
    this.yaw += yaw * share;
    return angles.set(this.pitch - dip, this.yaw, 0) as Vector3;
  }
}

/** Whether a ball is completely inside the frame of a view with these angles. */
function isInFrame({ x: pitch, y: yaw }: Vector3, middle: Vector3, radius: number): boolean {
  forward.set(0, 0, -1).applyAxisAngle(right.set(1, 0, 0), DegToRad(pitch)).applyAxisAngle(UP, DegToRad(yaw));
  right.crossVectors(forward, UP).normalize();
  up.crossVectors(right, forward);
  const far = middle.dot(forward);
  return Math.abs(middle.dot(right)) + radius <= FRAME.x * far && Math.abs(middle.dot(up)) + radius <= FRAME.y * far;
}

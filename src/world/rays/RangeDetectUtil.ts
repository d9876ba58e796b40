import { Vector3 } from '../../engine/math/Vector3.ts';
import { DegToRad, RadToDeg } from '../../shell/numbers/values.ts';

/**
 * Range checks. `direction` is a node's forward, which points backwards out of a figure; the checks allow for that and
 * find what is in front of its face.
 */
export class RangeDetectUtil {
  static readonly DegToRad = DegToRad;
  static readonly RadToDeg = RadToDeg;
  private static readonly _tempV1 = new Vector3();
  private static readonly _tempV2 = new Vector3();

  static circleRangeDectect(a: Vector3, b: Vector3, radius: number): boolean {
    return a.distanceToSquared(b) <= radius * radius;
  }

  /**
   * Whether the target is within `radius` of the sector's tip, and at most `maxAngle` degrees off its middle. A positive
   * `backOffset` moves the tip in front of the figure, a negative one behind it. Heights only matter for the distance.
   */
  static sectorRangeDectect(direction: Vector3, origin: Vector3, target: Vector3, radius: number, maxAngle: number, backOffset = 0): boolean {
    const tip = RangeDetectUtil._tempV2.copy(direction).multiplyScalar(-backOffset).add(origin);
    if (!RangeDetectUtil.circleRangeDectect(tip, target, radius)) return false;
    return RangeDetectUtil.getVectorAngle(direction, tip, target) <= maxAngle;
  }

  /** How many degrees the direction deviates from the way from `b` to `a`, seen from above. Normalises `direction`. */
  static getVectorAngle(direction: Vector3, a: Vector3, b: Vector3): number {
    direction.normalize();
    // Rounding errors can push the product of two unit vectors beyond ±1.
    return RadToDeg(Math.acos(Math.max(-1, RangeDetectUtil.getVectorDot(direction, a, b))));
  }

  /** The cosine of `getVectorAngle`, if `direction` has length 1. */
  static getVectorDot(direction: Vector3, a: Vector3, b: Vector3): number {
    const line = RangeDetectUtil._tempV1.set(a.x - b.x, 0, a.z - b.z).normalize();
    return Math.min(1, direction.dot(line));
  }

  static scRangeDectect(direction: Vector3, a: Vector3, b: Vector3, radius: number): boolean {
    return RangeDetectUtil.circleRangeDectect(a, b, radius) && RangeDetectUtil.getVectorDot(direction, a, b) > 0;
  }
}

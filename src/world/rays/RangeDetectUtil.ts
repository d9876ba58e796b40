import { Vector3 } from '../../engine/math/Vector3.ts';
import { DegToRad, RadToDeg } from '../../shell/numbers/values.ts';

/**
 * Whether something is in reach. Directions are a node's forward, which points out of a figure's back; what lies before
 * its face passes.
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
   * Within `radius` of the sector's tip and at most `maxAngle` degrees off its middle. A positive `backOffset` moves the
   * tip ahead of the figure, a negative one behind it. Heights count in the distance only.
   */
  static sectorRangeDectect(direction: Vector3, origin: Vector3, target: Vector3, radius: number, maxAngle: number, backOffset = 0): boolean {
    const tip = RangeDetectUtil._tempV2.copy(direction).multiplyScalar(-backOffset).add(origin);
    if (!RangeDetectUtil.circleRangeDectect(tip, target, radius)) return false;
    return RangeDetectUtil.getVectorAngle(direction, tip, target) <= maxAngle;
  }

  /** Degrees between the direction and the level line from `b` to `a`. Gives the direction the length 1. */
  static getVectorAngle(direction: Vector3, a: Vector3, b: Vector3): number {
    direction.normalize();
    // Rounding may push the product of two units past 1 on either side.
    return RadToDeg(Math.acos(Math.max(-1, RangeDetectUtil.getVectorDot(direction, a, b))));
  }

  /** The direction times the level unit line from `b` to `a`, at most 1. */
  static getVectorDot(direction: Vector3, a: Vector3, b: Vector3): number {
    const line = RangeDetectUtil._tempV1.set(a.x - b.x, 0, a.z - b.z).normalize();
    return Math.min(1, direction.dot(line));
  }

  static scRangeDectect(direction: Vector3, a: Vector3, b: Vector3, radius: number): boolean {
    return RangeDetectUtil.circleRangeDectect(a, b, radius) && RangeDetectUtil.getVectorDot(direction, a, b) > 0;
  }
}

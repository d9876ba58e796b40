import { Color } from '../math/Color.ts';
import { Vector3 } from '../math/Vector3.ts';
import { LIGHT_SIDES } from './lightSides.ts';

/** The light without a lamp: from all sides, but stronger from above. */
const EVEN = LIGHT_SIDES.map(({ y }) => new Vector3(0.62, 0.56, 0.66).multiplyScalar(1 + 0.45 * y));
/** With a lamp there's only this weak, bluish light in the shadows. */
const FILL = LIGHT_SIDES.map(({ y }) => new Vector3(0.14, 0.15, 0.27).multiplyScalar(1 + 0.8 * y));
/** The lamp also lights surfaces that face slightly away from it. */
const REACH_ROUND = 0.35;

/** The light of scenes without baked light, such as the previews of characters. */
export class Daylight {
  ambientColor = new Color(1, 1, 1);
  /** A distant lamp, above and in front of figures that look at the camera. */
  readonly lamp = { enabled: true, color: new Color(1, 0.6, 0.42), intensity: 2.1, direction: new Vector3(-0.5, -0.6, -0.6) };

  lightAt(out: readonly Vector3[]): void {
    const { ambientColor, lamp } = this;
    const length = lamp.direction.length() || 1;
    out.forEach((side, i) => {
      side.copy((lamp.enabled ? FILL : EVEN)[i]!);
      side.set(side.x * ambientColor.r, side.y * ambientColor.g, side.z * ambientColor.b);
      if (!lamp.enabled) return;
      const facing = Math.max(0, (REACH_ROUND - LIGHT_SIDES[i]!.dot(lamp.direction) / length) / (1 + REACH_ROUND));
      const strength = lamp.intensity * facing * facing;
      side.set(side.x + lamp.color.r * strength, side.y + lamp.color.g * strength, side.z + lamp.color.b * strength);
    });
  }
}

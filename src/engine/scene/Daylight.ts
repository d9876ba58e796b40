import { Color } from '../math/Color.ts';
import { Vector3 } from '../math/Vector3.ts';
import { LIGHT_SIDES } from './lightSides.ts';

/** Light without a lamp comes from everywhere, and most of it from above. */
const EVEN = LIGHT_SIDES.map(({ y }) => new Vector3(0.62, 0.56, 0.66).multiplyScalar(1 + 0.45 * y));
/** Beside a lamp it only fills the shadows, and shadows are blue. */
const FILL = LIGHT_SIDES.map(({ y }) => new Vector3(0.14, 0.15, 0.27).multiplyScalar(1 + 0.8 * y));
/** The lamp is broad: its light reaches a little way round. */
const REACH_ROUND = 0.35;

/** The light of a scene without baked light, such as the stage on which one looks at a hero. */
export class Daylight {
  ambientColor = new Color(1, 1, 1);
  /** One lamp far away, before and above those who look at the camera. */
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

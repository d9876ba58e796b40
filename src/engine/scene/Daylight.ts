import { Color } from '../math/Color.ts';
import { Vector3 } from '../math/Vector3.ts';

/** How much of the even light comes from each side: a little more from above. */
const SHARES = [0.62, 0.62, 0.78, 0.42, 0.66, 0.5];
const AXES = [new Vector3(1, 0, 0), new Vector3(-1, 0, 0), new Vector3(0, 1, 0), new Vector3(0, -1, 0), new Vector3(0, 0, 1), new Vector3(0, 0, -1)];

/** The light of a scene without baked light, such as the stage on which one looks at a hero. */
export class Daylight {
  ambientColor = new Color(1, 1, 1);
  /** One lamp far away. */
  readonly lamp = { enabled: true, color: new Color(1, 0.86, 0.7), intensity: 0.9, direction: new Vector3(-0.5, -0.6, -0.62) };

  lightAt(out: readonly Vector3[]): void {
    const { ambientColor, lamp } = this;
    const { r, g, b } = ambientColor;
    const strength = lamp.enabled ? lamp.intensity / (lamp.direction.length() || 1) : 0;
    out.forEach((side, i) => {
      const fromLamp = Math.max(0, -AXES[i]!.dot(lamp.direction)) * strength;
      const share = SHARES[i]!;
      side.set(r * share + lamp.color.r * fromLamp, g * share + lamp.color.g * fromLamp, b * share + lamp.color.b * fromLamp);
    });
  }
}

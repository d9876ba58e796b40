import { query } from '../../engine/host/page.ts';
import { Color } from '../../engine/math/Color.ts';
import { Vector3 } from '../../engine/math/Vector3.ts';
import type { Node3D } from '../../engine/scene/Node3D.ts';
import { PixelLine } from '../../engine/scene/PixelLine.ts';
import { GameConst } from '../../shell/GameConst.ts';
import { Utils3D } from '../../shell/three/Utils3D.ts';

const MOST_LINES = 10_000;
/** The direction in which a model faces, in its own space. */
const AHEAD = new Vector3(0, 0, 1);

/** For developers: lines on the floor that show how far a figure sees and hears. */
export class SenseLines {
  private readonly eyes = new PixelLine(MOST_LINES, 'eyes');
  private readonly ears = new PixelLine(MOST_LINES, 'ears');

  /** Null unless the developers' flags are on. */
  static make(): SenseLines | null {
    return GameConst.Debug || query('stat') === 'true' ? new SenseLines() : null;
  }

  putUnder(sp: Node3D): void {
    sp.addChild(this.eyes);
    sp.addChild(this.ears);
  }

  showSight(distance: number, halfAngle: number): void {
    this.eyes.clear();
    Utils3D.drawPie(this.eyes, AHEAD, distance, halfAngle, Color.GREEN);
  }

  showHearing(radius: number): void {
    this.ears.clear();
    Utils3D.drawCircle(this.ears, radius, 32, Color.GREEN);
  }

  destroy(): void {
    this.eyes.destroy();
    this.ears.destroy();
  }
}

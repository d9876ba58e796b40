import { Color } from '../../engine/math/Color.ts';
import { Vector3 } from '../../engine/math/Vector3.ts';
import { PixelLine } from '../../engine/scene/PixelLine.ts';
import { EventMgr } from '../../shell/events/EventMgr.ts';
import { EventName } from '../../shell/events/EventName.ts';
import type { PathMsg } from './PathMsg.ts';

const MOST_LINES = 10_000;

/** For developers: draws a figure's path as a line with a post at each corner. */
export class WayLines {
  private readonly lines = new PixelLine(MOST_LINES);

  show({ pathPoints }: PathMsg): void {
    const draw = (from: Vector3, to: Vector3, color: Color, clearsFirst = false) =>
      EventMgr.instance.event(EventName.DEBUG_DRAW_LINE_BYPOINT, [this.lines, from, to, color, clearsFirst]);
    for (let i = 1; i < pathPoints.length; i++) {
      const [from, to] = [pathPoints[i - 1]!, pathPoints[i]!];
      draw(raised(to, 1), to, Color.BLUE, i === 1);
      for (const height of [1, 1.5]) draw(raised(from, height), raised(to, height), Color.YELLOW);
    }
  }
}

const raised = ({ x, y, z }: Vector3, by: number) => new Vector3(x, y + by, z);

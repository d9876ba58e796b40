import type { Color } from '../engine/math/Color.ts';
import { Vector3 } from '../engine/math/Vector3.ts';
import { query } from '../engine/host/page.ts';
import type { Node3D } from '../engine/scene/Node3D.ts';
import { PixelLine } from '../engine/scene/PixelLine.ts';
import { EventMgr } from '../shell/events/EventMgr.ts';
import { EventName } from '../shell/events/EventName.ts';
import { GameConst } from '../shell/GameConst.ts';
import { Utils3D } from '../shell/three/Utils3D.ts';

const CAPACITY = 100_000;

/** Lines for developers in a match: paths, senses, meshes. Nothing is drawn without their flags. */
export class DebugLines {
  readonly lineSp?: PixelLine;
  private readonly onelineSp?: PixelLine;

  constructor(private readonly sceneRoot: () => Node3D) {
    if (GameConst.Debug || DebugLines.hasStatistics) {
      this.lineSp = new PixelLine(CAPACITY);
      // Raised above the floor, which would hide the lines of its own mesh.
      this.lineSp.transform.localPosition = new Vector3(0, 1, 0);
      this.onelineSp = new PixelLine(CAPACITY);
    }
    EventMgr.instance.on(EventName.DEBUG_DRAW_LINE, this, this.draw);
    EventMgr.instance.on(EventName.DEBUG_ONE_DRAW_LINE, this, this.drawOne);
    EventMgr.instance.on(EventName.DEBUG_DRAW_LINE_BYPOINT, this, this.drawInto);
  }

  static get hasStatistics(): boolean {
    return query('stat') === 'true';
  }

  moveToScene(): void {
    for (const lines of [this.lineSp, this.onelineSp]) if (lines) this.sceneRoot().addChild(lines);
  }

  private draw(from: Vector3, direction: Vector3, color: Color, length = 2): void {
    Utils3D.linearDirection(this.lineSp, from, direction, color, length);
  }

  private drawOne(from: Vector3, direction: Vector3, color: Color, length = 2, clearsFirst = true): void {
    if (clearsFirst) this.onelineSp?.clear();
    Utils3D.linearDirection(this.onelineSp, from, direction, color, length);
  }

  private drawInto(lines: PixelLine, from: Vector3, to: Vector3, color: Color, clearsFirst = false): void {
    if (lines.parent !== this.sceneRoot()) this.sceneRoot().addChild(lines);
    if (clearsFirst) lines.clear();
    Utils3D.linearPoint(lines, from, to, color);
  }
}

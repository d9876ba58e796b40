import { stage } from '../../engine/stage/stage.ts';
import type { Node2D } from '../../engine/ui/Node2D.ts';
import { UIEvent, type PointerEvent2D } from '../../engine/ui/UIEvent.ts';

/** Follows the first finger that touches an area, and ignores all others. */
export class TouchDrag {
  private touch: number | null = null;
  private x = 0;
  private y = 0;

  constructor(
    private readonly area: Node2D,
    private readonly onMove: (dx: number, dy: number) => void,
    private readonly onStart: () => void = () => {},
    private readonly onEnd: () => void = () => {},
  ) {
    area.on(UIEvent.DOWN, this, this.begin);
    area.on(UIEvent.OUT, this, this.end);
  }

  stop(): void {
    this.area.off(UIEvent.DOWN, this, this.begin);
    this.area.off(UIEvent.OUT, this, this.end);
    this.release();
  }

  private begin({ touchId, stageX, stageY }: PointerEvent2D): void {
    if (this.touch !== null) return;
    this.touch = touchId;
    this.x = stageX;
    this.y = stageY;
    stage.on(UIEvent.MOVE, this, this.move);
    stage.on(UIEvent.UP, this, this.end);
    this.onStart();
  }

  private move({ touchId, stageX, stageY }: PointerEvent2D): void {
    if (touchId !== this.touch) return;
    const [dx, dy] = [stageX - this.x, stageY - this.y];
    this.x = stageX;
    this.y = stageY;
    if (dx !== 0 || dy !== 0) this.onMove(dx, dy);
  }

  private end({ touchId }: PointerEvent2D): void {
    if (touchId !== this.touch) return;
    this.release();
    this.onEnd();
  }

  private release(): void {
    this.touch = null;
    stage.off(UIEvent.MOVE, this, this.move);
    stage.off(UIEvent.UP, this, this.end);
  }
}

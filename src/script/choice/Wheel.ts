import { stage } from '../../engine/stage/stage.ts';
import { tween } from '../../engine/time/tween.ts';
import { Box } from '../../engine/ui/Box.ts';
import type { Node2D } from '../../engine/ui/Node2D.ts';
import type { Panel } from '../../engine/ui/Panel.ts';
import { UIEvent, type PointerEvent2D } from '../../engine/ui/UIEvent.ts';
import { SoundMgr } from '../../shell/SoundMgr.ts';
import { middle } from '../../shell/layouts/middle.ts';

const TAP_MS = 100;
const SNAP_MS = 50;
const FAR_SCALE = 0.8;

/** The options of a wheel. */
export interface WheelManner<Cell> {
  /** Distance between two cells. */
  spacing: number;
  x: number;
  /** A cell farther from the middle than this jumps there without animation. */
  snapRange: number;
  /** Draws a cell at this distance from the middle, in pixels. */
  lay(cell: Cell, distance: number, index: number): void;
  /** Called when another cell is nearest to the middle, even while the wheel is still turning. */
  onNearest?(index: number): void;
  /** Called when a cell has been chosen, by a tap or by letting go, and starts to move to the middle. */
  onSnap?(index: number): void;
  onPress?(): void;
}

/** The scale of a cell, which grows as it comes closer to the middle. `range` is the distance at which it starts to grow. */
export const wheelScale = (distance: number, range: number): number => FAR_SCALE + Math.max(0, 1 - distance / range) * (1 - FAR_SCALE);

/** A vertical list that works like a wheel: the cell nearest to the middle is selected, and moves there when the finger lets go. */
export class Wheel<Cell extends Node2D> {
  cells: Cell[] = [];
  private nearest = -1;
  private readonly path = { value: 0 };

  constructor(
    private readonly panel: Panel,
    private readonly manner: WheelManner<Cell>,
  ) {
    panel.vScrollBarSkin = '';
    panel.vScrollBar.changeHandler(this, this.turned);
    panel.on(UIEvent.DOWN, this, this.press);
    panel.on(UIEvent.UP, this, this.letGo);
    panel.on(UIEvent.OUT, this, this.letGo);
  }

  /** Replaces all cells. The one with the index `first` is in the middle. */
  fill(cells: Cell[], first = 0): void {
    const { panel, manner } = this;
    const half = panel.height / 2;
    this.stop();
    panel.destroyChildren();
    this.cells = cells;
    this.nearest = -1;
    cells.forEach((cell, i) => {
      Object.assign(cell, { ...middle, x: manner.x, y: half + i * manner.spacing });
      cell.on(UIEvent.CLICK, this, () => {
        this.centre(i);
        manner.onSnap?.(i);
      });
      panel.addChild(cell);
    });
    // Lets the last cell reach the middle.
    const end = panel.addChild(new Box());
    end.size(panel.width, half);
    end.y = half + (cells.length - 1) * manner.spacing;
    panel.vScrollBar.value = first * manner.spacing;
  }

  /** Brings a cell to the middle. */
  centre(index: number, ms = TAP_MS): void {
    this.stop();
    const bar = this.panel.vScrollBar;
    const value = index * this.manner.spacing;
    if (ms === 0) {
      bar.value = value;
      return;
    }
    this.path.value = bar.value;
    tween.to(this.path, { value }, ms, { onUpdate: () => (bar.value = this.path.value) });
  }

  end(): void {
    this.stop();
    this.panel.mouseEnabled = false;
  }

  /** Stops the wheel at once. */
  stop(): void {
    tween.clearAll(this.path);
    this.panel.vScrollBar.stopScroll();
  }

  private turned(value: number): void {
    const { cells, manner } = this;
    const distances = cells.map((_, i) => Math.abs(value - i * manner.spacing));
    const nearest = distances.indexOf(Math.min(...distances));
    cells.forEach((cell, i) => {
      cell.zOrder = i * manner.spacing < value ? i : cells.length - i;
      manner.lay(cell, distances[i]!, i);
    });
    if (cells[nearest]) cells[nearest].zOrder = cells.length + 1;
    if (nearest === this.nearest) return;
    if (this.nearest !== -1) SoundMgr.instance.playSoundByName(nearest > this.nearest ? 'clickPushUp' : 'clickPushDown');
    this.nearest = nearest;
    manner.onNearest?.(nearest);
  }

  private press(): void {
    tween.clearAll(this.path);
    this.manner.onPress?.();
  }

  private letGo({ type, touchId }: PointerEvent2D): void {
    // While a finger is still dragging outside the panel, the wheel keeps following it.
    if (type === UIEvent.OUT && stage.pointers.isFollowed(touchId)) return;
    const { spacing, snapRange, onSnap } = this.manner;
    const { value } = this.panel.vScrollBar;
    if (this.nearest < 0) return;
    this.centre(this.nearest, (1 - Math.abs(value - this.nearest * spacing) / snapRange) * SNAP_MS);
    onSnap?.(this.nearest);
  }
}

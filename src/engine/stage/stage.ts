import { engine } from '../Engine.ts';
import { clock } from '../time/clock.ts';
import { Node2D } from '../ui/Node2D.ts';
import { settlePlaces } from '../ui/Placed.ts';
import { Pointers, type PointerNews } from './Pointers.ts';

export const DESIGN_WIDTH = 1334;
export const DESIGN_HEIGHT = 750;

/**
 * The root of the 2D tree. Its height is always 750, and its width depends on the window's shape. In a window that is
 * taller than wide it's rotated by 90°, which its nodes needn't know.
 */
export class Stage extends Node2D {
  // These settings have no effect: the stage always fits into the window in the same way.
  scaleMode = 'fixedheight';
  screenMode = 'horizontal';
  alignV = 'top';
  alignH = 'left';
  bgColor = '#000000';
  /** The highest resolution, in pixels per point of the window. 1 is faster but less sharp. */
  mostPixelRatio = 2;
  /** The last place of any pointer. */
  mouseX = 0;
  mouseY = 0;
  readonly pointers: Pointers = new Pointers(this);

  private $displayWidth = DESIGN_WIDTH;
  private $displayHeight = DESIGN_HEIGHT;
  private $isTurned = false;

  constructor() {
    super();
    this.name = 'stage';
    this.mouseEnabled = true;
    this.size(DESIGN_WIDTH, DESIGN_HEIGHT);
    this.refreshPresence();
  }

  /** The window's size in points, along the stage's width and height. */
  get displayWidth(): number {
    return this.$displayWidth;
  }

  get displayHeight(): number {
    return this.$displayHeight;
  }

  get isTurned(): boolean {
    return this.$isTurned;
  }

  get multiTouch(): boolean {
    return this.pointers.multiTouch;
  }
  set multiTouch(value: boolean) {
    this.pointers.multiTouch = value;
  }

  /** Adapts the stage to the window's size. */
  setDisplay(width: number, height: number): void {
    if (!(width > 0 && height > 0)) return;
    this.$isTurned = height > width;
    this.$displayWidth = Math.max(width, height);
    this.$displayHeight = Math.min(width, height);
    this.size((DESIGN_HEIGHT * this.$displayWidth) / this.$displayHeight, DESIGN_HEIGHT);
  }

  /** Converts a point of the window to the stage. */
  fromDisplay(x: number, y: number): { x: number; y: number } {
    const unit = this.height / this.$displayHeight;
    return this.$isTurned ? { x: y * unit, y: (this.$displayHeight - x) * unit } : { x: x * unit, y: y * unit };
  }

  toDisplay(x: number, y: number): { x: number; y: number } {
    const unit = this.$displayHeight / this.height;
    return this.$isTurned ? { x: this.$displayHeight - y * unit, y: x * unit } : { x: x * unit, y: y * unit };
  }

  /** Handles a pointer event. `time` is the real time at which it happened. */
  pointer(news: PointerNews, x: number, y: number, id = 0, time = clock.now()): void {
    this.mouseX = x;
    this.mouseY = y;
    this.pointers.handle(news, x, y, id, time);
  }

  /** Handles the mouse wheel. Positive is down. */
  wheel(x: number, y: number, delta: number): void {
    this.pointers.wheel(x, y, delta);
  }

  /** Removes all nodes and resets the size. */
  reset(): void {
    this.destroyChildren();
    this.offAll();
    this.pointers.reset();
    this.pointers.multiTouch = false;
    this.setDisplay(DESIGN_WIDTH, DESIGN_HEIGHT);
  }

  protected override get isRoot(): boolean {
    return true;
  }
}

export const stage = new Stage();

engine.addToFrame('layout', settlePlaces);

import { engine } from '../Engine.ts';
import { clock } from '../time/clock.ts';
import { Node2D } from '../ui/Node2D.ts';
import { settlePlaces } from '../ui/Placed.ts';
import type { PointerEvent2D } from '../ui/UIEvent.ts';
import { Pointers, type PointerFollower, type PointerNews } from './Pointers.ts';

export const DESIGN_WIDTH = 1334;
export const DESIGN_HEIGHT = 750;

/**
 * The root of all that is seen: always 750 high, as wide as the window's shape makes it. In a window taller than wide it
 * stands turned by 90°, and nobody in here notices.
 */
export class Stage extends Node2D {
  // How the stage fits into the window is always the same; the settings are kept for those who set them.
  scaleMode = 'fixedheight';
  screenMode = 'horizontal';
  alignV = 'top';
  alignH = 'left';
  bgColor = '#000000';
  /** The picture has at most so many pixels for each point of the window; 1 makes it coarse and quick. */
  mostPixelRatio = 2;
  /** The last place of any pointer. */
  mouseX = 0;
  mouseY = 0;

  readonly #pointers: Pointers = new Pointers(this);
  #screenWidth = DESIGN_WIDTH;
  #screenHeight = DESIGN_HEIGHT;
  #standsTurned = false;

  constructor() {
    super();
    this.name = 'stage';
    this.mouseEnabled = true;
    this.size(DESIGN_WIDTH, DESIGN_HEIGHT);
    this.refreshPresence();
  }

  /** The window's size, along the stage's own width and height. */
  get displayWidth(): number {
    return this.#screenWidth;
  }

  get displayHeight(): number {
    return this.#screenHeight;
  }

  get isTurned(): boolean {
    return this.#standsTurned;
  }

  get multiTouch(): boolean {
    return this.#pointers.multiTouch;
  }
  set multiTouch(value: boolean) {
    this.#pointers.multiTouch = value;
  }

  /** Fits the stage into a window of this size. */
  setDisplay(width: number, height: number): void {
    if (!(width > 0 && height > 0)) return;
    this.#standsTurned = height > width;
    this.#screenWidth = Math.max(width, height);
    this.#screenHeight = Math.min(width, height);
    this.size((DESIGN_HEIGHT * this.#screenWidth) / this.#screenHeight, DESIGN_HEIGHT);
  }

  /** From a point of the window to one of the stage. */
  fromDisplay(x: number, y: number): { x: number; y: number } {
    const unit = this.height / this.#screenHeight;
    return this.#standsTurned ? { x: y * unit, y: (this.#screenHeight - x) * unit } : { x: x * unit, y: y * unit };
  }

  toDisplay(x: number, y: number): { x: number; y: number } {
    const unit = this.#screenHeight / this.height;
    return this.#standsTurned ? { x: this.#screenHeight - y * unit, y: x * unit } : { x: x * unit, y: y * unit };
  }

  /** A pointer's news in stage coordinates, and when it happened. */
  pointer(news: PointerNews, x: number, y: number, id = 0, time = clock.now()): void {
    this.mouseX = x;
    this.mouseY = y;
    this.#pointers.handle(news, x, y, id, time);
  }

  /** A mouse wheel turned by so many units, down being positive. */
  wheel(x: number, y: number, delta: number): void {
    this.#pointers.wheel(x, y, delta);
  }

  /** The follower hears of this finger wherever it goes, until it's lifted. */
  followPointer(touchId: number, follower: PointerFollower): void {
    this.#pointers.follow(touchId, follower);
  }

  /** Somebody follows this finger already. */
  isFollowed(touchId: number): boolean {
    return this.#pointers.isFollowed(touchId);
  }

  /** The press of a finger that rests on this node already. */
  pointerRestingOn(node: Node2D): PointerEvent2D | undefined {
    return this.#pointers.restingOn(node);
  }

  /** This finger has been dragging: its release is no click. */
  cancelClick(touchId: number): void {
    this.#pointers.cancelClick(touchId);
  }

  /** Empties the stage and gives it its first size. */
  reset(): void {
    this.destroyChildren();
    this.offAll();
    this.#pointers.reset();
    this.#pointers.multiTouch = false;
    this.setDisplay(DESIGN_WIDTH, DESIGN_HEIGHT);
  }

  protected override get isRoot(): boolean {
    return true;
  }
}

export const stage = new Stage();

engine.addToFrame('layout', settlePlaces);

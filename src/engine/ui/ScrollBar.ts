import { Emitter } from '../core/Emitter.ts';
import type { Handler } from '../core/handler.ts';
import type { PointerFollower } from '../stage/Pointers.ts';
import { stage } from '../stage/stage.ts';
import { clock } from '../time/clock.ts';
import { Ease } from '../time/ease.ts';
import { timer } from '../time/timer.ts';
import { tween, type Tween } from '../time/tween.ts';
import { UIEvent } from './UIEvent.ts';

/** A finger that has moved so far drags; before that it may still tap. */
const DRAG_START = 10;
/** How much of a drag past the end is followed, and how far past it the content may go. */
const ELASTIC_SHARE = 0.4;
const ELASTIC_REACH = 200;
const RETURN_MS = 200;
/** Share of the speed that is left after each millisecond of running out. */
const GLIDE = 0.996;
const SLOWEST = 0.02;
/** The finger's speed is that of its last moments. */
const MEMORY_MS = 100;

/** What a scroll bar moves: told by its panel. */
export interface Scrolled {
  /** How much larger than its window the content is, along the bar. */
  spare(): number;
  /** Where a point of the stage lies along the bar. */
  along(stageX: number, stageY: number): number;
  moved(): void;
}

/**
 * The scroll value of a panel on one axis: pixels of content above, or left of, the window. Nothing of it is drawn.
 *
 * It runs with the finger, glides on after it, and tells `changeHandler` of every value that is set, by whomever.
 */
export class ScrollBar extends Emitter implements PointerFollower {
  elastic = false;
  private position = 0;
  private changed?: { owner: object; handler: Handler };
  private touchId = -1;
  private isDragging = false;
  private startAt = 0;
  private startValue = 0;
  private trail: { at: number; time: number }[] = [];
  private speed = 0;
  private wayBack?: Tween;

  constructor(private readonly scrolled: Scrolled) {
    super();
  }

  get value(): number {
    return this.position;
  }
  set value(value: number) {
    this.set(Math.max(0, Math.min(value, this.max)));
  }

  /** The largest value: the content's end is then at the window's end. */
  get max(): number {
    return Math.max(0, this.scrolled.spare());
  }

  /** Called with each value that is set. */
  changeHandler(owner: object, handler: (value: number) => void): void {
    this.changed = { owner, handler };
  }

  /** Ends gliding where it is. */
  stopScroll(): void {
    this.speed = 0;
    timer.clear(this, this.glide);
    if (this.wayBack) tween.clear(this.wayBack);
    this.wayBack = undefined;
  }

  /** The content has become shorter: its end comes back into the window. */
  keepInside(): void {
    if (this.touchId < 0 && !this.wayBack && this.position > this.max) this.value = this.max;
  }

  press(touchId: number): void {
    if (this.touchId >= 0) return;
    this.stopScroll();
    this.touchId = touchId;
    this.isDragging = false;
    this.startAt = this.scrolled.along(stage.mouseX, stage.mouseY);
    this.startValue = this.position;
    this.trail = [{ at: this.startAt, time: clock.now() }];
    stage.followPointer(touchId, this);
  }

  follow(stageX: number, stageY: number): void {
    // The panel is gone, and the finger still moves.
    if (this.touchId < 0) return;
    const at = this.scrolled.along(stageX, stageY);
    if (!this.isDragging && Math.abs(at - this.startAt) < DRAG_START) return;
    if (!this.isDragging) {
      this.isDragging = true;
      stage.cancelClick(this.touchId);
    }
    const now = clock.now();
    this.trail = [...this.trail.filter(point => now - point.time < MEMORY_MS), { at, time: now }];
    this.set(this.withinReach(this.startValue + this.startAt - at));
  }

  followEnd(): void {
    this.touchId = -1;
    if (!this.isDragging) return;
    this.isDragging = false;
    const first = this.trail[0]!;
    const last = this.trail.at(-1)!;
    const time = clock.now() - first.time;
    this.speed = time > 0 && time < MEMORY_MS * 2 ? (first.at - last.at) / time : 0;
    timer.frameLoop(1, this, this.glide);
  }

  /** Whether the wheel could still move it. */
  turn(delta: number): boolean {
    const before = this.position;
    this.stopScroll();
    this.value += delta;
    return this.position !== before;
  }

  end(): void {
    this.stopScroll();
    this.touchId = -1;
    this.isDragging = false;
    this.offAll();
    this.changed = undefined;
  }

  private set(value: number): void {
    this.position = value;
    this.scrolled.moved();
    this.changed?.handler.call(this.changed.owner, value);
    this.event(UIEvent.SCROLL, value);
  }

  private withinReach(value: number): number {
    const { max } = this;
    const over = value < 0 ? value : Math.max(0, value - max);
    if (over === 0) return value;
    const shown = this.elastic ? Math.max(-ELASTIC_REACH, Math.min(over * ELASTIC_SHARE, ELASTIC_REACH)) : 0;
    return (value < 0 ? 0 : max) + shown;
  }

  private glide(): void {
    const { max } = this;
    if (this.position < 0 || this.position > max) return this.comeBack(this.position < 0 ? 0 : max);
    if (Math.abs(this.speed) < SLOWEST) return this.rest();
    const value = this.position + this.speed * clock.delta;
    this.speed *= GLIDE ** clock.delta;
    if (value >= 0 && value <= max) return this.set(value);
    this.set(this.withinReach(value));
    if (!this.elastic) this.speed = 0;
  }

  private comeBack(end: number): void {
    this.stopScroll();
    const path = { value: this.position };
    this.wayBack = tween.to(path, { value: end }, RETURN_MS, Ease.sineOut, () => this.rest(), 0, () => this.set(path.value));
  }

  private rest(): void {
    this.stopScroll();
    this.event(UIEvent.SCROLL_END, this.position);
  }
}

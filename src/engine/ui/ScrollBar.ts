import { Emitter } from '../core/Emitter.ts';
import type { Handler } from '../core/handler.ts';
import type { PointerFollower } from '../stage/Pointers.ts';
import { stage } from '../stage/stage.ts';
import { clock } from '../time/clock.ts';
import { Ease } from '../time/ease.ts';
import { timer } from '../time/timer.ts';
import { tween, type Tween } from '../time/tween.ts';
import { UIEvent } from './UIEvent.ts';

/** A finger that has moved this far is dragging. Before that it can still be a tap. */
const DRAG_START = 10;
/** The share of a drag beyond the end that the content follows. */
const ELASTIC_SHARE = 0.4;
/** The maximum distance that the content can be dragged beyond its end, in pixels. */
const ELASTIC_REACH = 200;
const RETURN_MS = 200;
/** The share of the speed that is left after each millisecond, when the content slides on. */
const GLIDE = 0.996;
const SLOWEST = 0.02;
/** The speed is measured over the finger's last movements within this time. */
const MEMORY_MS = 100;

/** The content that a scroll bar moves. Implemented by the panel. */
export interface Scrolled {
  /** How much larger the content is than the visible area. */
  spare(): number;
  /** Converts a point of the stage to a position along the bar. */
  along(stageX: number, stageY: number): number;
  moved(): void;
}

/**
 * The scroll position of a panel on one axis, in pixels. It isn't drawn.
 * It follows the finger and slides on after it's lifted. `changeHandler` is called for every new value, whatever has set
 * it.
 */
export class ScrollBar extends Emitter implements PointerFollower {
  elastic = false;
  private $value = 0;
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
    return this.$value;
  }
  set value(value: number) {
    this.set(Math.max(0, Math.min(value, this.max)));
  }

  /** The value at which the end of the content is reached. */
  get max(): number {
    return Math.max(0, this.scrolled.spare());
  }

  /** Sets the function that is called with each new value. */
  changeHandler(owner: object, handler: (value: number) => void): void {
    this.changed = { owner, handler };
  }

  /** Stops sliding. */
  stopScroll(): void {
    this.speed = 0;
    timer.clear(this, this.glide);
    if (this.wayBack) tween.clear(this.wayBack);
    this.wayBack = undefined;
  }

  /** Scrolls back if the content has become shorter. */
  keepInside(): void {
    if (this.touchId < 0 && !this.wayBack && this.$value > this.max) this.value = this.max;
  }

  press(touchId: number): void {
    if (this.touchId >= 0) return;
    this.stopScroll();
    this.touchId = touchId;
    this.isDragging = false;
    this.startAt = this.scrolled.along(stage.mouseX, stage.mouseY);
    this.startValue = this.$value;
    this.trail = [{ at: this.startAt, time: clock.now() }];
    stage.pointers.follow(touchId, this);
  }

  follow(stageX: number, stageY: number): void {
    // The panel may have been destroyed while the finger is still moving.
    if (this.touchId < 0) return;
    const at = this.scrolled.along(stageX, stageY);
    if (!this.isDragging && Math.abs(at - this.startAt) < DRAG_START) return;
    if (!this.isDragging) {
      this.isDragging = true;
      stage.pointers.cancelClick(this.touchId);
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

  /** Scrolls by the mouse wheel. Returns false if the end was already reached. */
  turn(delta: number): boolean {
    const before = this.$value;
    this.stopScroll();
    this.value += delta;
    return this.$value !== before;
  }

  end(): void {
    this.stopScroll();
    this.touchId = -1;
    this.isDragging = false;
    this.offAll();
    this.changed = undefined;
  }

  private set(value: number): void {
    this.$value = value;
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
    if (this.$value < 0 || this.$value > max) return this.comeBack(this.$value < 0 ? 0 : max);
    if (Math.abs(this.speed) < SLOWEST) return this.rest();
    const value = this.$value + this.speed * clock.delta;
    this.speed *= GLIDE ** clock.delta;
    if (value >= 0 && value <= max) return this.set(value);
    this.set(this.withinReach(value));
    if (!this.elastic) this.speed = 0;
  }

  private comeBack(end: number): void {
    this.stopScroll();
    const path = { value: this.$value };
    this.wayBack = tween.to(path, { value: end }, RETURN_MS, { ease: Ease.sineOut, onEnd: () => this.rest(), onUpdate: () => this.set(path.value) });
  }

  private rest(): void {
    this.stopScroll();
    this.event(UIEvent.SCROLL_END, this.$value);
  }
}

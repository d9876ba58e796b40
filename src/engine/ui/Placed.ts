import { Emitter } from '../core/Emitter.ts';
import { DEGREE } from '../math/degree.ts';
import { Change } from './Change.ts';
import { Offsets, placeOnAxis } from './Offsets.ts';
import { setPoint, type Point, type Rectangle } from './Point.ts';
import { UIEvent } from './UIEvent.ts';

/** Nodes whose position must be calculated again. */
const outdated: Placed[] = [];

/** More updates than this in one frame mean that listeners keep resizing each other. */
const MOST_PLACES = 100_000;

/** Calculates all outdated positions. Called once per frame. */
export function settlePlaces(): void {
  for (let i = 0; i < outdated.length && i < MOST_PLACES; i++) outdated[i]!.settle();
  outdated.length = 0;
}

/**
 * A rectangle in its parent, with position, size, scale, rotation, and distances from the parent's edges.
 *
 * (`x`, `y`) is the position of the node's origin. By default that's the upper left corner; `pivotX` and `pivotY` move it
 * by pixels, anchors by a share of the size. Without a width or height the node has the size of its content.
 *
 * Positions that depend on the parent are calculated when they're read, and at the latest before drawing.
 */
export abstract class Placed extends Emitter {
  abstract readonly parent: Placed | null;
  protected abstract readonly $children: readonly Placed[];

  private $x = 0;
  private $y = 0;
  private $ownWidth = NaN;
  private $ownHeight = NaN;
  private $scaleX = 1;
  private $scaleY = 1;
  private $rotation = 0;
  private $skewX = 0;
  private $skewY = 0;
  private $pivotX = 0;
  private $pivotY = 0;
  private $anchorX = NaN;
  private $anchorY = NaN;
  private $offsets?: Offsets;
  private $isOutdated = false;
  private $isSettling = false;

  /** Notifies the renderer. */
  protected abstract changed(what: number): void;

  /** The width of the node's content, which is used if no width was set. */
  protected measureWidth(): number {
    return 0;
  }

  protected measureHeight(): number {
    return 0;
  }

  get x(): number {
    this.settle();
    return this.$x;
  }
  set x(value: number) {
    this.settle();
    if (value === this.$x) return;
    this.$x = value;
    this.$moved();
  }

  get y(): number {
    this.settle();
    return this.$y;
  }
  set y(value: number) {
    this.settle();
    if (value === this.$y) return;
    this.$y = value;
    this.$moved();
  }

  get width(): number {
    this.settle();
    return isNaN(this.$ownWidth) ? this.measureWidth() : this.$ownWidth;
  }
  set width(value: number) {
    if (Object.is(value, this.$ownWidth)) return;
    this.$ownWidth = value;
    this.sizeChanged();
  }

  get height(): number {
    this.settle();
    return isNaN(this.$ownHeight) ? this.measureHeight() : this.$ownHeight;
  }
  set height(value: number) {
    if (Object.is(value, this.$ownHeight)) return;
    this.$ownHeight = value;
    this.sizeChanged();
  }

  /** Whether a width was set, directly or by distances from both edges. Otherwise the content determines it. */
  get hasOwnWidth(): boolean {
    this.settle();
    return !isNaN(this.$ownWidth);
  }

  get scaleX(): number {
    this.settle();
    return this.$scaleX;
  }
  set scaleX(value: number) {
    if (value === this.$scaleX) return;
    this.$scaleX = value;
    this.$reshaped();
  }

  get scaleY(): number {
    this.settle();
    return this.$scaleY;
  }
  set scaleY(value: number) {
    if (value === this.$scaleY) return;
    this.$scaleY = value;
    this.$reshaped();
  }

  /** Degrees, clockwise. */
  get rotation(): number {
    return this.$rotation;
  }
  set rotation(value: number) {
    if (value === this.$rotation) return;
    this.$rotation = value;
    this.$moved();
  }

  get skewX(): number {
    return this.$skewX;
  }
  set skewX(value: number) {
    if (value === this.$skewX) return;
    this.$skewX = value;
    this.$moved();
  }

  get skewY(): number {
    return this.$skewY;
  }
  set skewY(value: number) {
    if (value === this.$skewY) return;
    this.$skewY = value;
    this.$moved();
  }

  /** The distance from the node's left edge to its origin, in pixels. If an anchor is set, that counts instead. */
  get pivotX(): number {
    return isNaN(this.$anchorX) ? this.$pivotX : this.$anchorX * this.width;
  }
  set pivotX(value: number) {
    if (value === this.$pivotX) return;
    this.$pivotX = value;
    this.$reshaped();
  }

  get pivotY(): number {
    return isNaN(this.$anchorY) ? this.$pivotY : this.$anchorY * this.height;
  }
  set pivotY(value: number) {
    if (value === this.$pivotY) return;
    this.$pivotY = value;
    this.$reshaped();
  }

  /** The position of the node's origin as a share of its width; NaN: not set. */
  get anchorX(): number {
    return this.$anchorX;
  }
  set anchorX(value: number) {
    if (Object.is(value, this.$anchorX)) return;
    this.$anchorX = value;
    this.$reshaped();
  }

  get anchorY(): number {
    return this.$anchorY;
  }
  set anchorY(value: number) {
    if (Object.is(value, this.$anchorY)) return;
    this.$anchorY = value;
    this.$reshaped();
  }

  get left(): number {
    return this.$offsets?.left ?? NaN;
  }
  set left(value: number) {
    this.$setOffset('left', value);
  }

  get right(): number {
    return this.$offsets?.right ?? NaN;
  }
  set right(value: number) {
    this.$setOffset('right', value);
  }

  get top(): number {
    return this.$offsets?.top ?? NaN;
  }
  set top(value: number) {
    this.$setOffset('top', value);
  }

  get bottom(): number {
    return this.$offsets?.bottom ?? NaN;
  }
  set bottom(value: number) {
    this.$setOffset('bottom', value);
  }

  /** The horizontal distance between the node's centre and its parent's. */
  get centerX(): number {
    return this.$offsets?.centerX ?? NaN;
  }
  set centerX(value: number) {
    this.$setOffset('centerX', value);
  }

  get centerY(): number {
    return this.$offsets?.centerY ?? NaN;
  }
  set centerY(value: number) {
    this.$setOffset('centerY', value);
  }

  /** Whether the node is enlarged until it's as wide as its parent. Background pictures need that on very wide displays. */
  get fillsWidth(): boolean {
    return this.$offsets?.fillsWidth ?? false;
  }
  set fillsWidth(value: boolean) {
    (this.$offsets ??= new Offsets()).fillsWidth = value;
    this.placeLater();
  }

  size(width: number, height: number): this {
    this.width = width;
    this.height = height;
    return this;
  }

  pos(x: number, y: number): this {
    this.x = x;
    this.y = y;
    return this;
  }

  scale(x: number, y = x): this {
    this.scaleX = x;
    this.scaleY = y;
    return this;
  }

  /** Converts a point from the node's coordinates to its parent's. `out` may be the same object as `point`. */
  toParent(point: Point, out: Point = { x: 0, y: 0 }): Point {
    this.settle();
    const x = (point.x - this.pivotX) * this.$scaleX;
    const y = (point.y - this.pivotY) * this.$scaleY;
    if (this.$isStraight) return setPoint(out, this.x + x, this.y + y);
    const alongX = (this.$rotation + this.$skewY) * DEGREE;
    const alongY = (this.$rotation - this.$skewX) * DEGREE;
    return setPoint(out, this.x + x * Math.cos(alongX) - y * Math.sin(alongY), this.y + x * Math.sin(alongX) + y * Math.cos(alongY));
  }

  /** Converts a point from the parent's coordinates to the node's. NaN if the node's scale is 0. */
  fromParent(point: Point, out: Point = { x: 0, y: 0 }): Point {
    this.settle();
    if (this.$scaleX === 0 || this.$scaleY === 0) return setPoint(out, NaN, NaN);
    let x = point.x - this.x;
    let y = point.y - this.y;
    if (!this.$isStraight) {
      const alongX = (this.$rotation + this.$skewY) * DEGREE;
      const alongY = (this.$rotation - this.$skewX) * DEGREE;
      const area = Math.cos(alongX - alongY);
      const turnedX = (x * Math.cos(alongY) + y * Math.sin(alongY)) / area;
      y = (y * Math.cos(alongX) - x * Math.sin(alongX)) / area;
      x = turnedX;
    }
    return setPoint(out, x / this.$scaleX + this.pivotX, y / this.$scaleY + this.pivotY);
  }

  /** The bounding rectangle in the parent's coordinates. */
  getBounds(): Rectangle {
    const { width, height } = this;
    const corners = [this.toParent({ x: 0, y: 0 }), this.toParent({ x: width, y: 0 }), this.toParent({ x: 0, y: height }), this.toParent({ x: width, y: height })];
    const x = Math.min(...corners.map(corner => corner.x));
    const y = Math.min(...corners.map(corner => corner.y));
    return { x, y, width: Math.max(...corners.map(corner => corner.x)) - x, height: Math.max(...corners.map(corner => corner.y)) - y };
  }

  /** Calculates the position if it's outdated. */
  settle(): void {
    if (!this.$isOutdated || this.$isSettling) return;
    const { parent } = this;
    const offsets = this.$offsets;
    this.$isSettling = true;
    const width = parent?.width ?? 0;
    const height = parent?.height ?? 0;
    this.$isSettling = false;
    this.$isOutdated = false;
    if (parent && offsets) this.$keepOffsets(offsets, width, height);
  }

  /** Marks the position as outdated, because the size of the node or its parent has changed. */
  protected placeLater(): void {
    const offsets = this.$offsets;
    if (!offsets || this.$isOutdated) return;
    this.$isOutdated = true;
    outdated.push(this);
    this.changed(Change.PLACE);
    if (offsets.stretchesX || offsets.stretchesY) for (const kid of this.$children) kid.placeLater();
  }

  /** Call it when the node's size has changed, or that of the content if no size is set. */
  protected sizeChanged(): void {
    this.$reshaped();
    for (const kid of this.$children) kid.placeLater();
    this.onResized();
    this.event(UIEvent.RESIZE);
  }

  protected onResized(): void {}

  protected contentSizeChanged(): void {
    if (isNaN(this.$ownWidth) || isNaN(this.$ownHeight)) this.sizeChanged();
  }

  /** Call it when a child was moved, resized, added or removed. */
  protected kidChanged(): void {
    if (isNaN(this.$ownWidth) || isNaN(this.$ownHeight)) this.$reshaped();
  }

  private get $isStraight(): boolean {
    return this.$rotation === 0 && this.$skewX === 0 && this.$skewY === 0;
  }

  private $moved(): void {
    this.changed(Change.PLACE);
    this.parent?.kidChanged();
  }

  private $reshaped(): void {
    this.placeLater();
    this.$moved();
  }

  private $setOffset(name: keyof Pick<Offsets, 'left' | 'right' | 'top' | 'bottom' | 'centerX' | 'centerY'>, value: number): void {
    if (!this.$offsets && isNaN(value)) return;
    this.$offsets ??= new Offsets();
    if (Object.is(this.$offsets[name], value)) return;
    this.$offsets[name] = value;
    this.placeLater();
  }

  private $keepOffsets(offsets: Offsets, parentWidth: number, parentHeight: number): void {
    let isResized = false;
    if (offsets.fillsWidth) this.$scaleX = this.$scaleY = Math.max(1, parentWidth / this.$ownWidth);
    if (offsets.stretchesX) {
      const width = Math.max(0, parentWidth - offsets.left - offsets.right) / (Math.abs(this.$scaleX) || 1);
      isResized = width !== this.$ownWidth;
      this.$ownWidth = width;
    }
    if (offsets.stretchesY) {
      const height = Math.max(0, parentHeight - offsets.top - offsets.bottom) / (Math.abs(this.$scaleY) || 1);
      isResized ||= height !== this.$ownHeight;
      this.$ownHeight = height;
    }
    if (offsets.bindsX) this.$x = placeOnAxis(parentWidth, offsets.left, offsets.right, offsets.centerX, this.width, this.pivotX, this.$scaleX);
    if (offsets.bindsY) this.$y = placeOnAxis(parentHeight, offsets.top, offsets.bottom, offsets.centerY, this.height, this.pivotY, this.$scaleY);
    this.changed(Change.PLACE);
    this.parent?.kidChanged();
    if (!isResized) return;
    for (const kid of this.$children) kid.placeLater();
    this.onResized();
    this.event(UIEvent.RESIZE);
  }
}

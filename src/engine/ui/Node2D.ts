import type { Handler } from '../core/handler.ts';
import { inputLock } from '../core/inputLock.ts';
import { report } from '../core/report.ts';
import { timer, wallTimer } from '../time/timer.ts';
import { tween } from '../time/tween.ts';
import { Change } from './Change.ts';
import { childrenReach } from './childrenReach.ts';
import type { HitArea } from './HitArea.ts';
import type { Point } from './Point.ts';
import { Styled } from './Styled.ts';
import { UIEvent, type PointerEvent2D } from './UIEvent.ts';

const POINTER_EVENTS: ReadonlySet<string> = new Set([UIEvent.DOWN, UIEvent.UP, UIEvent.CLICK, UIEvent.MOVE, UIEvent.OVER, UIEvent.OUT]);

declare module './UIEvent.ts' {
  interface PointerTarget extends Node2D {}
}

/**
 * A node of the 2D tree. Sizes, hit tests and events also work without a renderer.
 * A node receives pointer events if `mouseEnabled` is true. If that isn't set, it does so when the node or something in
 * it listens to them.
 *
 * Private names of nodes begin with `$`, because screens can give their parts any other name.
 */
export class Node2D extends Styled {
  name = '';
  /** Whether the node only receives pointer events where a child does. */
  mouseThrough = false;
  hitArea: HitArea | null = null;

  protected readonly $children: Node2D[] = [];
  private $kidsByDepth: readonly Node2D[] | null = null;
  private $parent: Node2D | null = null;
  private $destroyed = false;
  private $displayedInStage = false;
  private $isLive = false;
  private $active = true;
  private $zOrder = 0;
  private $mask: Node2D | null = null;
  private $disabled = false;
  private $takesPointers?: boolean;
  private $hearsPointers = false;

  get parent(): Node2D | null {
    return this.$parent;
  }

  /** Whether children are only visible, and only receive pointer events, inside the node's rectangle. */
  get clipsChildren(): boolean {
    return false;
  }

  /** How far the children are scrolled to the left. */
  get scrollX(): number {
    return 0;
  }

  get scrollY(): number {
    return 0;
  }

  get children(): readonly Node2D[] {
    return this.$children;
  }

  /** The children from the lowest to the topmost. */
  get childrenInDepth(): readonly Node2D[] {
    return (this.$kidsByDepth ??= this.$children.some(kid => kid.$zOrder !== 0) ? [...this.$children].sort((a, b) => a.$zOrder - b.$zOrder) : [...this.$children]);
  }

  get numChildren(): number {
    return this.$children.length;
  }

  get destroyed(): boolean {
    return this.$destroyed;
  }

  /** Whether the node is somewhere below the stage, even if it isn't visible. */
  get displayedInStage(): boolean {
    return this.$displayedInStage;
  }

  /** If false, the node and everything below it is hidden, gets no pointer events, and `onDisable` is called. */
  get active(): boolean {
    return this.$active;
  }
  set active(value: boolean) {
    if (value === this.$active) return;
    this.$active = value;
    this.changed(Change.LOOK);
    this.shownOrHidden();
    this.refreshPresence();
  }

  /** Siblings with a higher number are drawn above. If it's equal, their order as children counts. */
  get zOrder(): number {
    return this.$zOrder;
  }
  set zOrder(value: number) {
    if (value === this.$zOrder) return;
    this.$zOrder = value;
    if (this.$parent) this.$parent.$orderChanged();
  }

  /** Only the parts under the mask's drawing are visible. A mask without a parent uses this node's coordinates. */
  get mask(): Node2D | null {
    return this.$mask;
  }
  set mask(value: Node2D | null) {
    if (value === this.$mask) return;
    this.$mask = value;
    this.changed(Change.LOOK);
  }

  /** If true, the node is grey and ignores pointers. */
  get disabled(): boolean {
    return this.$disabled;
  }
  set disabled(value: boolean) {
    if (value === this.$disabled) return;
    this.$disabled = value;
    this.changed(Change.LOOK);
  }

  get mouseEnabled(): boolean {
    return !this.$disabled && (this.$takesPointers ?? this.$hearsPointers);
  }
  set mouseEnabled(value: boolean) {
    this.$takesPointers = value;
    if (value && this.$parent) this.$parent.$hearPointers();
  }

  addChild<T extends Node2D>(child: T): T {
    return this.addChildAt(child, this.$children.length);
  }

  addChildAt<T extends Node2D>(child: T, index: number): T {
    if (child.$destroyed || this.$destroyed || child === (this as Node2D) || child.contains(this)) {
      report(new Error(`"${child.name}" can't be a child of "${this.name}"`));
      return child;
    }
    if (child.$parent === this) {
      this.setChildIndex(child, index);
      return child;
    }
    child.removeSelf();
    this.$children.splice(Math.max(0, Math.min(index, this.$children.length)), 0, child);
    child.$parent = this;
    if (child.$hearsPointers || child.$takesPointers) this.$hearPointers();
    child.placeLater();
    this.$orderChanged();
    this.kidChanged();
    child.event(UIEvent.ADDED);
    child.refreshPresence();
    return child;
  }

  getChildAt(index: number): Node2D | undefined {
    return this.$children[index];
  }

  getChildByName(name: string): Node2D | null {
    return this.$children.find(kid => kid.name === name) ?? null;
  }

  getChildIndex(child: Node2D): number {
    return this.$children.indexOf(child);
  }

  setChildIndex(child: Node2D, index: number): void {
    const at = this.$children.indexOf(child);
    if (at < 0) return;
    this.$children.splice(at, 1);
    this.$children.splice(Math.max(0, Math.min(index, this.$children.length)), 0, child);
    this.$orderChanged();
  }

  removeSelf(): this {
    this.$parent?.removeChild(this);
    return this;
  }

  removeChild(child: Node2D): void {
    const at = this.$children.indexOf(child);
    if (at < 0) return;
    this.$children.splice(at, 1);
    child.$parent = null;
    this.$orderChanged();
    this.kidChanged();
    child.refreshPresence();
    child.event(UIEvent.REMOVED);
  }

  removeChildren(): void {
    for (const kid of [...this.$children]) this.removeChild(kid);
  }

  destroyChildren(): void {
    for (const kid of [...this.$children]) kid.destroy();
  }

  contains(node: Node2D | null): boolean {
    for (let each = node; each; each = each.$parent) if (each === this) return true;
    return false;
  }

  /** Destroys the node. If `children` is false, they're only removed. */
  destroy(children = true): void {
    if (this.$destroyed) return;
    this.removeSelf();
    this.$destroyed = true;
    // A mask without a parent belongs to this node.
    if (this.mask && !this.mask.parent) this.mask.destroy();
    if (children) this.destroyChildren();
    else this.removeChildren();
    this.release();
    timer.clearAll(this);
    wallTimer.clearAll(this);
    tween.clearAll(this);
    inputLock.unlock(this);
    this.attempt(this.onDestroy);
    this.offAll();
    this.picture?.destroy();
    this.picture = undefined;
  }

  localToGlobal(point: Point, out: Point = { x: 0, y: 0 }): Point {
    this.toParent(point, out);
    // The stage's own transform is left out, because its coordinates are the global ones.
    for (let node = this.$parent; node?.parent; node = node.parent) {
      out.x -= node.scrollX;
      out.y -= node.scrollY;
      node.toParent(out, out);
    }
    return out;
  }

  globalToLocal(point: Point, out: Point = { x: 0, y: 0 }): Point {
    const parent = this.parent?.parent ? this.parent : null;
    const inParent = parent?.globalToLocal(point, out) ?? point;
    out.x = inParent.x + (parent?.scrollX ?? 0);
    out.y = inParent.y + (parent?.scrollY ?? 0);
    return this.fromParent(out, out);
  }

  /** Whether a point of the stage is in the node's rectangle or hit area. */
  hitTestPoint(stageX: number, stageY: number): boolean {
    const { x, y } = this.globalToLocal({ x: stageX, y: stageY });
    return this.holds(x, y);
  }

  /** Like `hitTestPoint`, for a point in the node's own coordinates. */
  holds(x: number, y: number): boolean {
    if (this.hitArea) return this.hitArea.contains(x, y);
    return x >= 0 && y >= 0 && x < this.width && y < this.height;
  }

  override on(type: string, owner: object, handler: Handler, args?: readonly unknown[]): this {
    if (POINTER_EVENTS.has(type)) this.$hearPointers();
    return super.on(type, owner, handler, args);
  }

  override once(type: string, owner: object, handler: Handler, args?: readonly unknown[]): this {
    if (POINTER_EVENTS.has(type)) this.$hearPointers();
    return super.once(type, owner, handler, args);
  }

  /** Called when the node is pressed, before all listeners. It can't be stopped. */
  onPress(_event: PointerEvent2D): void {}

  /** Called for each pointer event, just before the listeners. */
  onPointer(_event: PointerEvent2D): void {}

  /** Called for the mouse wheel. Returns whether the node has used it. */
  onWheel(_delta: number): boolean {
    return false;
  }

  /** On the stage, with all its parents active. */
  protected get isLive(): boolean {
    return this.$isLive;
  }

  /** Called when `isLive` may have changed. Children are called first, and may have changed it back. */
  protected onPresence(): void {}

  /** Frees what the node holds outside the tree. */
  protected release(): void {}

  protected onDestroy(): void {}

  protected attempt(hook: () => void): void {
    try {
      hook.call(this);
    } catch (error) {
      report(error, `A hook of ${this.name || 'a node'} failed`);
    }
  }

  protected override measureWidth(): number {
    return childrenReach(this.$children, 'x');
  }

  protected override measureHeight(): number {
    return childrenReach(this.$children, 'y');
  }

  /** Whether this node is the stage. */
  protected get isRoot(): boolean {
    return false;
  }

  protected override shownOrHidden(): void {
    if (!this.picture && this.$parent) this.$parent.changed(Change.CHILDREN);
  }

  protected refreshPresence(): void {
    const parent = this.$parent;
    const isDisplayed = this.isRoot || (parent !== null && parent.$displayedInStage);
    const isLive = this.$active && (this.isRoot || (parent !== null && parent.$isLive));
    if (isDisplayed === this.$displayedInStage && isLive === this.$isLive) return;
    const wasDisplayed = this.$displayedInStage;
    const wasLive = this.$isLive;
    this.$displayedInStage = isDisplayed;
    this.$isLive = isLive;
    for (const kid of [...this.$children]) kid.refreshPresence();
    if (isDisplayed !== wasDisplayed) this.event(isDisplayed ? UIEvent.DISPLAY : UIEvent.UNDISPLAY);
    if (isLive !== wasLive) this.onPresence();
  }

  private $orderChanged(): void {
    this.$kidsByDepth = null;
    this.changed(Change.CHILDREN);
  }

  private $hearPointers(): void {
    if (this.$hearsPointers) return;
    this.$hearsPointers = true;
    if (this.$parent) this.$parent.$hearPointers();
  }
}

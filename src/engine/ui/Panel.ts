import { stage } from '../stage/stage.ts';
import { Box } from './Box.ts';
import { Change } from './Change.ts';
import { ScrollBar } from './ScrollBar.ts';
import type { PointerEvent2D } from './UIEvent.ts';

/**
 * A rectangle that clips its children and lets them scroll, on each axis that has a scroll bar. Reading `hScrollBar` or
 * `vScrollBar` creates it. The bars themselves are invisible: players scroll with a finger or the wheel.
 */
export class Panel extends Box {
  private $hScrollBar?: ScrollBar;
  private $vScrollBar?: ScrollBar;
  private $elasticEnabled = false;

  get hScrollBar(): ScrollBar {
    return (this.$hScrollBar ??= this.$makeBar(
      () => this.contentWidth - this.width,
      (x, y) => this.globalToLocal({ x, y }).x,
    ));
  }

  get vScrollBar(): ScrollBar {
    return (this.$vScrollBar ??= this.$makeBar(
      () => this.contentHeight - this.height,
      (x, y) => this.globalToLocal({ x, y }).y,
    ));
  }

  /** The panel's only bar. If there is none yet, a vertical one is created. */
  get scrollBar(): ScrollBar {
    return this.$hScrollBar ?? this.vScrollBar;
  }

  /** Setting any value, even "", makes the panel scroll horizontally. */
  set hScrollBarSkin(_skin: string) {
    void this.hScrollBar;
  }

  set vScrollBarSkin(_skin: string) {
    void this.vScrollBar;
  }

  /** Whether the content can be dragged beyond its ends and springs back. */
  get elasticEnabled(): boolean {
    return this.$elasticEnabled;
  }
  set elasticEnabled(value: boolean) {
    this.$elasticEnabled = value;
    if (this.$hScrollBar) this.$hScrollBar.elastic = value;
    if (this.$vScrollBar) this.$vScrollBar.elastic = value;
  }

  protected get hasHBar(): boolean {
    return this.$hScrollBar !== undefined;
  }

  protected get hasVBar(): boolean {
    return this.$vScrollBar !== undefined;
  }

  override get clipsChildren(): boolean {
    return true;
  }

  override get scrollX(): number {
    return this.$hScrollBar?.value ?? 0;
  }

  override get scrollY(): number {
    return this.$vScrollBar?.value ?? 0;
  }

  /** The content's width, whatever the panel's own width is. */
  get contentWidth(): number {
    return this.measureWidth();
  }

  get contentHeight(): number {
    return this.measureHeight();
  }

  override onPress({ touchId }: PointerEvent2D): void {
    for (const bar of [this.$vScrollBar, this.$hScrollBar]) if (bar && (bar.max > 0 || bar.elastic) && !stage.pointers.isFollowed(touchId)) bar.press(touchId);
  }

  override onWheel(delta: number): boolean {
    return this.$vScrollBar?.turn(delta) || this.$hScrollBar?.turn(delta) || false;
  }

  protected scrolled(): void {
    this.changed(Change.PLACE);
  }

  protected override release(): void {
    this.$vScrollBar?.end();
    this.$hScrollBar?.end();
  }

  private $makeBar(spare: () => number, along: (stageX: number, stageY: number) => number): ScrollBar {
    this.mouseEnabled = true;
    const bar = new ScrollBar({ spare, along, moved: () => this.scrolled() });
    bar.elastic = this.$elasticEnabled;
    this.changed(Change.PLACE);
    return bar;
  }
}

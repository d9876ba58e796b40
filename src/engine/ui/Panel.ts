import { stage } from '../stage/stage.ts';
import { Box } from './Box.ts';
import { Change } from './Change.ts';
import { ScrollBar } from './ScrollBar.ts';
import type { PointerEvent2D } from './UIEvent.ts';

/**
 * A window on its children, as far as they reach. It scrolls on the axes that have a bar; asking for a bar makes it.
 * Bars have no picture in this game: the finger and the wheel move the content.
 */
export class Panel extends Box {
  #sideways?: ScrollBar;
  #upright?: ScrollBar;
  #isElastic = false;

  get hScrollBar(): ScrollBar {
    return (this.#sideways ??= this.#makeBar(
      () => this.contentWidth - this.width,
      (x, y) => this.globalToLocal({ x, y }).x,
    ));
  }

  get vScrollBar(): ScrollBar {
    return (this.#upright ??= this.#makeBar(
      () => this.contentHeight - this.height,
      (x, y) => this.globalToLocal({ x, y }).y,
    ));
  }

  /** The panel's one bar; upright where it has none yet. */
  get scrollBar(): ScrollBar {
    return this.#sideways ?? this.vScrollBar;
  }

  /** Any value, "" too, lets the panel scroll sideways. */
  set hScrollBarSkin(_skin: string) {
    void this.hScrollBar;
  }

  set vScrollBarSkin(_skin: string) {
    void this.vScrollBar;
  }

  /** The content may be pulled past its ends and springs back. */
  get elasticEnabled(): boolean {
    return this.#isElastic;
  }
  set elasticEnabled(value: boolean) {
    this.#isElastic = value;
    if (this.#sideways) this.#sideways.elastic = value;
    if (this.#upright) this.#upright.elastic = value;
  }

  protected get hasHBar(): boolean {
    return this.#sideways !== undefined;
  }

  protected get hasVBar(): boolean {
    return this.#upright !== undefined;
  }

  override get clipsChildren(): boolean {
    return true;
  }

  override get scrollX(): number {
    return this.#sideways?.value ?? 0;
  }

  override get scrollY(): number {
    return this.#upright?.value ?? 0;
  }

  /** How far the content reaches, whatever the panel's own size. */
  get contentWidth(): number {
    return this.measureWidth();
  }

  get contentHeight(): number {
    return this.measureHeight();
  }

  override onPress({ touchId }: PointerEvent2D): void {
    for (const bar of [this.#upright, this.#sideways]) if (bar && (bar.max > 0 || bar.elastic) && !stage.isFollowed(touchId)) bar.press(touchId);
  }

  override onWheel(delta: number): boolean {
    return this.#upright?.turn(delta) || this.#sideways?.turn(delta) || false;
  }

  protected scrolled(): void {
    this.changed(Change.PLACE);
  }

  protected override release(): void {
    this.#upright?.end();
    this.#sideways?.end();
  }

  #makeBar(spare: () => number, along: (stageX: number, stageY: number) => number): ScrollBar {
    this.mouseEnabled = true;
    const bar = new ScrollBar({ spare, along, moved: () => this.scrolled() });
    bar.elastic = this.#isElastic;
    this.changed(Change.PLACE);
    return bar;
  }
}

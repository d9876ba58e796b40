import type { Handler } from '../core/handler.ts';
import { timer } from '../time/timer.ts';
import { CellGrid } from './CellGrid.ts';
import type { Node2D } from './Node2D.ts';
import { Panel } from './Panel.ts';
import type { Point } from './Point.ts';
import { UIEvent, type PointerEvent2D } from './UIEvent.ts';

interface Call {
  owner: object;
  handler: Handler;
}

/**
 * Shows rows of data in cells. Only visible cells exist, and they're reused for other rows while the list scrolls. So the
 * function that draws a cell must set everything that can differ between rows.
 */
export class List<Cell extends Node2D = Node2D> extends Panel {
  private $repeatX = 0;
  private $repeatY = 0;
  private $spaceX = 0;
  private $spaceY = 0;
  private $array: readonly unknown[] = [];
  private $makeCell?: () => Node2D;
  private $render?: Call;
  private $select?: Call;
  private $selectedIndex = -1;
  private readonly $shown = new Map<number, Node2D>();
  private readonly $unused: Node2D[] = [];
  private readonly $places = new WeakMap<Node2D, Point>();
  private $isStale = false;
  /** Whether a tap on a cell selects it. */
  selectEnable = false;

  /** The number of cells side by side; 0: as many as fit. */
  get repeatX(): number {
    return this.$repeatX;
  }
  set repeatX(value: number) {
    this.$repeatX = value;
    this.$refreshLater();
  }

  get repeatY(): number {
    return this.$repeatY;
  }
  set repeatY(value: number) {
    this.$repeatY = value;
    this.$refreshLater();
  }

  get spaceX(): number {
    return this.$spaceX;
  }
  set spaceX(value: number) {
    this.$spaceX = value;
    this.$refreshLater();
  }

  get spaceY(): number {
    return this.$spaceY;
  }
  set spaceY(value: number) {
    this.$spaceY = value;
    this.$refreshLater();
  }

  /** The function that creates a cell. Layouts use a child with the render type "render" instead. */
  set itemRender(make: () => Node2D) {
    this.$makeCell = make;
    for (const cell of [...this.$shown.values(), ...this.$unused]) cell.destroy();
    this.$shown.clear();
    this.$unused.length = 0;
    this.$refreshLater();
  }

  get array(): readonly unknown[] {
    return this.$array;
  }
  set array(rows: readonly unknown[] | null | undefined) {
    this.$array = rows ?? [];
    if (this.$selectedIndex >= this.$array.length) this.$selectedIndex = -1;
    this.$refreshLater();
  }

  get length(): number {
    return this.$array.length;
  }

  /** Shows these rows. `draw` is called whenever a cell gets another row or the list is refreshed. */
  show<Row>(rows: readonly Row[], draw: (cell: Cell, row: Row, index: number) => void): void {
    this.array = rows;
    this.renderHandler(this, (cell, index) => draw(cell, this.$array[index] as Row, index));
  }

  /** Sets the function that draws cells, for callers that set `array` themselves. Otherwise use `show`. */
  renderHandler<Drawn extends Node2D = Cell>(owner: object, handler: (cell: Drawn, index: number) => void): void {
    this.$render = { owner, handler };
    this.$refreshLater();
  }

  /** Called with the index whenever another row is selected. */
  selectHandler(owner: object, handler: (index: number) => void): void {
    this.$select = { owner, handler };
  }

  /** −1: none. */
  get selectedIndex(): number {
    return this.$selectedIndex;
  }
  set selectedIndex(index: number) {
    if (index === this.$selectedIndex) return;
    this.$selectedIndex = index;
    this.$select?.handler.call(this.$select.owner, index);
    this.event(UIEvent.CHANGE, index);
  }

  /** The cells in view, in the order of their rows. */
  get cells(): Cell[] {
    this.$settleCells();
    return [...this.$shown].sort(([a], [b]) => a - b).map(([, cell]) => cell as Cell);
  }

  getCell(index: number): Cell | undefined {
    this.$settleCells();
    return this.$shown.get(index) as Cell | undefined;
  }

  /** Draws all visible cells again immediately. */
  refresh(): void {
    this.$isStale = false;
    if (this.hasHBar) this.hScrollBar.keepInside();
    if (this.hasVBar) this.vScrollBar.keepInside();
    this.$fillView(true);
    this.$makeSpares();
  }

  /** Scrolls a row to the beginning of the visible area, as far as possible. */
  scrollTo(index: number): void {
    this.$settleCells();
    const { x, y } = this.$grid.place(index);
    if (this.$scrollsSideways) this.hScrollBar.value = x;
    else this.vScrollBar.value = y;
  }

  /** Lists that can't scroll don't clip their cells, because a pressed cell grows beyond the edge. */
  override get clipsChildren(): boolean {
    return this.hasHBar || this.hasVBar;
  }

  override get contentWidth(): number {
    return Math.max(0, this.$grid.extent(this.$array.length).width - this.$spaceX);
  }

  override get contentHeight(): number {
    return Math.max(0, this.$grid.extent(this.$array.length).height - this.$spaceY);
  }

  override onPointer(event: PointerEvent2D): void {
    super.onPointer(event);
    if (event.type !== UIEvent.CLICK || !this.selectEnable) return;
    for (const [index, cell] of this.$shown) if (cell.hitTestPoint(event.stageX, event.stageY)) this.selectedIndex = index;
  }

  protected override scrolled(): void {
    super.scrolled();
    this.$fillView(false);
  }

  protected override onResized(): void {
    super.onResized();
    this.$refreshLater();
  }

  protected override measureWidth(): number {
    return this.$repeatX > 0 ? Math.max(0, this.$repeatX * this.$pitchX - this.$spaceX) : this.contentWidth;
  }

  protected override measureHeight(): number {
    return this.$repeatY > 0 ? Math.max(0, this.$repeatY * this.$pitchY - this.$spaceY) : this.contentHeight;
  }

  private get $scrollsSideways(): boolean {
    return this.hasHBar || (!this.hasVBar && this.$repeatY === 1 && this.$repeatX > 1);
  }

  /** Any cell, for measuring. If it isn't in use, it's kept for later. */
  private get $model(): Node2D | undefined {
    const cell = this.$shown.values().next().value ?? this.$unused[0];
    if (cell || !this.$makeCell) return cell;
    const made = this.$makeCell();
    this.$lay(made);
    return made;
  }

  private get $pitchX(): number {
    return (this.$model?.width ?? 0) + this.$spaceX;
  }

  private get $pitchY(): number {
    return (this.$model?.height ?? 0) + this.$spaceY;
  }

  private get $grid(): CellGrid {
    const pitchX = this.$pitchX;
    const pitchY = this.$pitchY;
    const scrollsSideways = this.$scrollsSideways;
    const fitting = scrollsSideways ? this.$repeatY || Math.floor((this.height + this.$spaceY) / pitchY) : this.$repeatX || Math.floor((this.width + this.$spaceX) / pitchX);
    return new CellGrid(scrollsSideways, Number.isFinite(fitting) ? Math.max(1, fitting) : 1, pitchX, pitchY);
  }

  private $refreshLater(): void {
    if (this.$isStale) return;
    this.$isStale = true;
    timer.callLater(this, this.$settleCells);
  }

  private $settleCells(): void {
    if (this.$isStale && !this.destroyed) this.refresh();
  }

  private $fillView(drawsAll: boolean): void {
    const grid = this.$grid;
    const [first, end] = this.$scrollsSideways ? grid.range(this.scrollX, this.width, this.$array.length) : grid.range(this.scrollY, this.height, this.$array.length);
    for (const [index, cell] of this.$shown) if (index < first || index >= end) this.$lay(cell, index);
    for (let index = first; index < end; index++) {
      const isNew = !this.$shown.has(index);
      const cell = this.$shown.get(index) ?? this.$takeCell(index);
      if (!cell) return;
      if (!isNew && !drawsAll) continue;
      this.$place(cell, grid.place(index), isNew);
      this.$render?.handler.call(this.$render.owner, cell, index);
    }
  }

  /** Creates all cells ahead, because that would be noticeable while scrolling. */
  private $makeSpares(): void {
    if (!this.clipsChildren || !this.$makeCell) return;
    const most = Math.min(this.$array.length, this.$grid.most(this.$scrollsSideways ? this.width : this.height));
    while (this.$shown.size + this.$unused.length < most) this.$lay(this.$makeCell());
  }

  /** A cell that is already in its place isn't changed: if it's pressed, it's slightly larger at the moment. */
  private $place(cell: Node2D, place: Point, isNew: boolean): void {
    const last = this.$places.get(cell);
    if (!isNew && last?.x === place.x && last.y === place.y) return;
    this.$places.set(cell, place);
    cell.pos(place.x + cell.pivotX * cell.scaleX, place.y + cell.pivotY * cell.scaleY);
  }

  private $takeCell(index: number): Node2D | undefined {
    const cell = this.$unused.pop() ?? this.$makeCell?.();
    if (!cell) return undefined;
    this.$shown.set(index, cell);
    cell.visible = true;
    if (cell.parent !== this) this.addChild(cell);
    return cell;
  }

  /** Hides a cell until another row needs it. */
  private $lay(cell: Node2D, index?: number): void {
    if (index !== undefined) this.$shown.delete(index);
    cell.visible = false;
    this.$unused.push(cell);
    if (cell.parent !== this) this.addChild(cell);
  }
}

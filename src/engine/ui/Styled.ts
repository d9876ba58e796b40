import type { SharedDrawing } from '../render2d/SharedContext.ts';
import type { BlurFilter } from './BlurFilter.ts';
import { Change, type NodePicture } from './Change.ts';
import { Graphics2D } from './Graphics2D.ts';
import { Placed } from './Placed.ts';

export type BlendMode = 'normal' | 'lighter' | 'destination-out';

/** Everything that the renderer needs to draw a node, except position and children. */
export abstract class Styled extends Placed {
  /** The kind of content, by which the renderer chooses how to draw it. */
  readonly pictureKind: string = 'plain';
  /** Set by a node that draws itself with the shared WebGL context. */
  shared?: SharedDrawing;
  picture?: NodePicture;
  /** Flags from `Change` since the last drawing. */
  changes = 0;

  private $isVisible = true;
  private $opacity = 1;
  private $isGray = false;
  private $blend: BlendMode = 'normal';
  private $isOnePicture = false;
  private $effects: readonly BlurFilter[] | null = null;
  private $drawing?: Graphics2D;

  get alpha(): number {
    return this.$opacity;
  }
  set alpha(value: number) {
    if (value === this.$opacity) return;
    this.$opacity = value;
    this.changed(Change.LOOK);
  }

  get visible(): boolean {
    return this.$isVisible;
  }
  set visible(value: boolean) {
    if (value === this.$isVisible) return;
    this.$isVisible = value;
    this.changed(Change.LOOK);
    this.shownOrHidden();
  }

  /** Draws the node and everything below it without colours. */
  get gray(): boolean {
    return this.$isGray;
  }
  set gray(value: boolean) {
    if (value === this.$isGray) return;
    this.$isGray = value;
    this.changed(Change.LOOK);
  }

  /** "lighter" adds light. "destination-out" erases what is below, inside a parent with `asOnePicture`. */
  get blendMode(): BlendMode {
    return this.$blend;
  }
  set blendMode(value: BlendMode | null) {
    if ((value || 'normal') === this.$blend) return;
    this.$blend = value || 'normal';
    this.changed(Change.LOOK);
  }

  /** Combines the children into one picture first, so that their blend modes only affect each other. */
  get asOnePicture(): boolean {
    return this.$isOnePicture;
  }
  set asOnePicture(value: boolean) {
    if (value === this.$isOnePicture) return;
    this.$isOnePicture = value;
    this.changed(Change.LOOK);
  }

  get filters(): readonly BlurFilter[] | null {
    return this.$effects;
  }
  set filters(value: readonly BlurFilter[] | null) {
    this.$effects = value;
    this.changed(Change.LOOK);
  }

  get graphics(): Graphics2D {
    return (this.$drawing ??= new Graphics2D(() => this.changed(Change.CONTENT)));
  }

  get hasGraphics(): boolean {
    return (this.$drawing?.shapes.length ?? 0) > 0;
  }

  /** Called when the node is shown or hidden. If it was never visible before, it may need a picture now. */
  protected abstract shownOrHidden(): void;

  protected override changed(what: number): void {
    if (!this.picture) return;
    if (this.changes === 0) this.picture.markChanged();
    this.changes |= what;
  }
}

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

  private $visible = true;
  private $alpha = 1;
  private $gray = false;
  private $blendMode: BlendMode = 'normal';
  private $asOnePicture = false;
  private $filters: readonly BlurFilter[] | null = null;
  private $graphics?: Graphics2D;

  get alpha(): number {
    return this.$alpha;
  }
  set alpha(value: number) {
    if (value === this.$alpha) return;
    this.$alpha = value;
    this.changed(Change.LOOK);
  }

  get visible(): boolean {
    return this.$visible;
  }
  set visible(value: boolean) {
    if (value === this.$visible) return;
    this.$visible = value;
    this.changed(Change.LOOK);
    this.shownOrHidden();
  }

  /** Draws the node and everything below it without colours. */
  get gray(): boolean {
    return this.$gray;
  }
  set gray(value: boolean) {
    if (value === this.$gray) return;
    this.$gray = value;
    this.changed(Change.LOOK);
  }

  /** "lighter" adds light. "destination-out" erases what is below, inside a parent with `asOnePicture`. */
  get blendMode(): BlendMode {
    return this.$blendMode;
  }
  set blendMode(value: BlendMode | null) {
    if ((value || 'normal') === this.$blendMode) return;
    this.$blendMode = value || 'normal';
    this.changed(Change.LOOK);
  }

  /** Combines the children into one picture first, so that their blend modes only affect each other. */
  get asOnePicture(): boolean {
    return this.$asOnePicture;
  }
  set asOnePicture(value: boolean) {
    if (value === this.$asOnePicture) return;
    this.$asOnePicture = value;
    this.changed(Change.LOOK);
  }

  get filters(): readonly BlurFilter[] | null {
    return this.$filters;
  }
  set filters(value: readonly BlurFilter[] | null) {
    this.$filters = value;
    this.changed(Change.LOOK);
  }

  get graphics(): Graphics2D {
    return (this.$graphics ??= new Graphics2D(() => this.changed(Change.CONTENT)));
  }

  get hasGraphics(): boolean {
    return (this.$graphics?.shapes.length ?? 0) > 0;
  }

  /** Called when the node is shown or hidden. If it was never visible before, it may need a picture now. */
  protected abstract shownOrHidden(): void;

  protected override changed(what: number): void {
    if (!this.picture) return;
    if (this.changes === 0) this.picture.markChanged();
    this.changes |= what;
  }
}

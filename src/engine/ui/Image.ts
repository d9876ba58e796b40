import { pictures, type PictureUser } from '../assets/pictures.ts';
import type { Texture } from '../assets/Texture.ts';
import { Change } from './Change.ts';
import { Node2D } from './Node2D.ts';

/** A picture. Without a width and height it has the picture's size. It becomes visible when the picture has been loaded. */
export class Image extends Node2D implements PictureUser {
  override readonly pictureKind: string = 'image';
  private $skin = '';
  private $sizeGrid = '';
  /** Top, right, bottom and left margins that keep their size when the picture is stretched. */
  margins: readonly number[] | null = null;

  constructor(skin = '') {
    super();
    this.skin = skin;
  }

  /** The picture's path; empty shows nothing. */
  get skin(): string {
    return this.$skin;
  }
  set skin(value: string | null) {
    const path = value ?? '';
    if (path === this.$skin) return;
    if (this.$skin) pictures.leave(this.$skin, this);
    this.$skin = path;
    if (path) pictures.use(path, this);
    this.pictureChanged();
  }

  /** Another name for `skin`, which sprites use. */
  get texture(): string {
    return this.$skin;
  }
  set texture(value: string | null) {
    this.skin = value;
  }

  /** The margins that aren't stretched (nine-slice scaling), as "top,right,bottom,left" in the picture's own pixels. */
  get sizeGrid(): string {
    return this.$sizeGrid;
  }
  set sizeGrid(value: string | null) {
    this.$sizeGrid = value ?? '';
    const margins = this.$sizeGrid.split(',').slice(0, 4).map(Number);
    this.margins = margins.length === 4 && margins.every(Number.isFinite) ? margins : null;
    this.changed(Change.CONTENT);
  }

  /** The picture, if it's loaded. */
  get source(): Texture | undefined {
    return this.$skin ? pictures.find(this.$skin) : undefined;
  }

  pictureChanged(): void {
    this.changed(Change.CONTENT);
    this.contentSizeChanged();
  }

  protected override measureWidth(): number {
    return this.source?.width ?? super.measureWidth();
  }

  protected override measureHeight(): number {
    return this.source?.height ?? super.measureHeight();
  }

  protected override release(): void {
    if (this.$skin) pictures.leave(this.$skin, this);
  }
}

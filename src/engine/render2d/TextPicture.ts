import { Container } from 'pixi.js';
import { stage } from '../stage/stage.ts';
import type { Label } from '../ui/Label.ts';
import { setPoint, type Point } from '../ui/Point.ts';
import { isFontReady } from '../host/gameFont.ts';
import { Picture } from './Picture.ts';
import { placeText, type PlacedText } from './placeText.ts';
import { TextTile } from './TextTile.ts';

/** Taller texts are split into tiles. Only tiles near the visible area exist. */
const TILE_HEIGHT = 500;
const NEAR = 250;

const corner: Point = { x: 0, y: 0 };

export class TextPicture extends Picture {
  declare readonly node: Label;
  private readonly letters = new Container();
  private tiles: TextTile[] = [];
  private text?: PlacedText;

  protected override get own() {
    return this.letters;
  }

  protected override drawOwn(): void {
    const { node } = this;
    const isReady = isFontReady(node.shownText, () => {
      if (!node.destroyed) this.drawOwn();
    });
    this.text = isReady && node.shownText.trim() ? placeText(node) : undefined;
    const count = this.text ? Math.max(1, Math.ceil((this.text.bottom - this.text.top) / TILE_HEIGHT)) : 0;
    for (const tile of this.tiles.splice(count)) tile.destroy();
    while (this.tiles.length < count) {
      const tile = new TextTile();
      this.tiles.push(tile);
      this.letters.addChild(tile.sprite);
    }
    if (count > 1) {
      for (const tile of this.tiles) tile.drop();
      this.tree.watching.add(this);
    } else {
      this.tree.watching.delete(this);
      this.drawTile(0);
    }
  }

  protected override resized(): void {
    this.drawOwn();
  }

  override destroy(): void {
    this.tree.watching.delete(this);
    super.destroy();
    for (const tile of this.tiles) tile.destroy();
    this.letters.destroy();
  }

  /** Draws tiles that come close to the visible area, and frees those that leave it. */
  beforeDrawing(): void {
    const { node, text } = this;
    if (!text) return;
    const top = node.localToGlobal(setPoint(corner, text.left, text.top), corner).y;
    const bottom = node.localToGlobal(setPoint(corner, text.left, text.bottom), corner).y;
    // The height of a tile on the stage. If the label isn't on the stage, no tile is near.
    const step = node.displayedInStage ? ((bottom - top) / (text.bottom - text.top)) * TILE_HEIGHT : NaN;
    for (let i = 0; i < this.tiles.length; i++) {
      const tile = this.tiles[i]!;
      const isNear = top + (i + 1) * step > -NEAR && top + i * step < stage.height + NEAR;
      if (!isNear) tile.drop();
      else if (!tile.isDrawn) this.drawTile(i);
    }
  }

  private drawTile(index: number): void {
    const { text } = this;
    if (!text) return;
    const top = text.top + index * TILE_HEIGHT;
    const bottom = this.tiles.length > 1 ? Math.min(text.bottom, top + TILE_HEIGHT) : text.bottom;
    this.tiles[index]!.draw(this.node, text, top, bottom, this.tree.unit);
  }
}

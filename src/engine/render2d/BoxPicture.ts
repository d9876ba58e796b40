import { Sprite, Texture } from 'pixi.js';
import type { Box } from '../ui/Box.ts';
import { Picture } from './Picture.ts';

export class BoxPicture extends Picture {
  declare readonly node: Box;
  private ground?: Sprite;

  protected override get own() {
    return this.ground;
  }

  protected override drawOwn(): void {
    const { bgColor, width, height } = this.node;
    if (!bgColor && !this.ground) return;
    this.ground ??= new Sprite(Texture.WHITE);
    this.ground.visible = bgColor !== '';
    if (bgColor) this.ground.tint = bgColor;
    this.ground.setSize(width, height);
  }

  protected override resized(width: number, height: number): void {
    this.ground?.setSize(width, height);
  }

  override destroy(): void {
    super.destroy();
    this.ground?.destroy();
  }
}

import type { Texture as GpuTexture } from 'pixi.js';
import { Container, Sprite } from 'pixi.js';
import type { FontClip } from '../ui/FontClip.ts';
import { gpuPart } from './gpuTextures.ts';
import { Picture } from './Picture.ts';

export class SignsPicture extends Picture {
  declare readonly node: FontClip;
  private readonly signs = new Container<Sprite>();
  private parts: GpuTexture[] = [];

  protected override get own() {
    return this.signs;
  }

  protected override drawOwn(): void {
    this.clear();
    const { source, places, signSize } = this.node;
    if (!source) return;
    for (const { column, row, x, y } of places) {
      const part = gpuPart(source, { x: column * signSize.width, y: row * signSize.height, ...signSize });
      this.parts.push(part);
      const sprite = new Sprite(part);
      sprite.position.set(x, y);
      this.signs.addChild(sprite);
    }
  }

  protected override resized(): void {
    this.drawOwn();
  }

  override destroy(): void {
    super.destroy();
    this.clear();
    this.signs.destroy();
  }

  private clear(): void {
    for (const sign of this.signs.removeChildren()) sign.destroy();
    for (const part of this.parts) part.destroy();
    this.parts = [];
  }
}

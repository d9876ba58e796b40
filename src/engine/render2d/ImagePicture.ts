import { NineSliceSprite, Sprite, type Texture } from 'pixi.js';
import type { Image } from '../ui/Image.ts';
import { gpuTexture } from './gpuTextures.ts';
import { Picture } from './Picture.ts';

export class ImagePicture extends Picture {
  declare readonly node: Image;
  private sprite?: Sprite | NineSliceSprite;

  protected override get own() {
    return this.sprite;
  }

  protected override drawOwn(): void {
    const { source, margins } = this.node;
    if (!source) {
      // Removes the sprite, because its texture may be freed already. A sprite with an empty texture could keep the old
      // one in the list of things to draw.
      this.replace(undefined);
      return;
    }
    const texture = gpuTexture(source);
    if (margins) this.drawStretched(texture, margins);
    else if (this.sprite instanceof Sprite) this.sprite.texture = texture;
    else this.replace(new Sprite(texture));
    this.resized(this.node.width, this.node.height);
  }

  protected override resized(width: number, height: number): void {
    this.sprite?.setSize(width, height);
  }

  override destroy(): void {
    super.destroy();
    this.sprite?.destroy();
  }

  private drawStretched(texture: Texture, margins: readonly number[]): void {
    const [topHeight, rightWidth, bottomHeight, leftWidth] = margins;
    this.replace(new NineSliceSprite({ texture, topHeight, rightWidth, bottomHeight, leftWidth }));
  }

  private replace(sprite: Sprite | NineSliceSprite | undefined): void {
    this.sprite?.destroy();
    this.sprite = sprite;
  }
}

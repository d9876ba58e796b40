import { extensions, ExtensionType, glUploadImageResource, TextureSource, type GlTexture } from 'pixi.js';
import type { ImagePage } from '../assets/ImagePage.ts';
import { report } from '../core/report.ts';
import { isPremultiplied } from '../host/decodePicture.ts';

const UPLOADER = 'page';

/** An image file as a texture source for PixiJS. After the upload to the graphics card its pixels aren't kept in memory. */
export class PageSource extends TextureSource {
  override uploadMethodId = UPLOADER;

  constructor(readonly page: ImagePage) {
    super({
      width: page.width,
      height: page.height,
      alphaMode: isPremultiplied ? 'premultiplied-alpha' : 'premultiply-alpha-on-upload',
      // In small windows thin lines would disappear without mipmaps. The nearest level is used, which stays sharp.
      autoGenerateMipmaps: true,
      mipmapFilter: 'nearest',
      autoGarbageCollect: false,
    });
    page.removeFromCard = () => this.unload();
  }
}

extensions.add({
  extension: { type: ExtensionType.TextureUploaderWebGL, name: UPLOADER },
  id: UPLOADER,
  upload(source: PageSource, texture: GlTexture, gl: WebGL2RenderingContext, version: 1 | 2): void {
    const { page } = source;
    const pixels = page.pixelsToUpload;
    if (!pixels) {
      // The graphics card has lost the texture. A transparent pixel replaces it until it has been loaded again.
      gl.texImage2D(texture.target, 0, texture.internalFormat, 1, 1, 0, texture.format, texture.type, null);
      page.reloadPixels().then(image => image && source.emit('update', source), report);
      return;
    }
    source.resource = pixels;
    glUploadImageResource.upload(source as never, texture, gl, version);
    source.resource = undefined;
    page.dropPixels();
  },
});

import 'pixi.js/filters';
import 'pixi.js/graphics';
import 'pixi.js/mesh';
import 'pixi.js/sprite-nine-slice';
import { Container, WebGLRenderer } from 'pixi.js';
import { arePagesReloading } from '../assets/ImagePage.ts';
import { pictures } from '../assets/pictures.ts';
import { showNoGraphics } from '../host/page.ts';
import { listenToPointers } from '../host/pointerInput.ts';
import { pixelRatio, shownSize } from '../host/screen.ts';
import { TextField } from '../host/TextField.ts';
import { engine } from '../Engine.ts';
import { report } from '../core/report.ts';
import { stage } from '../stage/stage.ts';
import { clock } from '../time/clock.ts';
import { Change } from '../ui/Change.ts';
import type { Node2D } from '../ui/Node2D.ts';
import { BoxPicture } from './BoxPicture.ts';
import { sourceOf } from './gpuTextures.ts';
import { ImagePicture } from './ImagePicture.ts';
import { cutWith, keepFilters } from './masks.ts';
import { Picture } from './Picture.ts';
import { PiePicture } from './PiePicture.ts';
import { PictureTree } from './PictureTree.ts';
import { SharedPicture } from './SharedPicture.ts';
import { SignsPicture } from './SignsPicture.ts';
import { TextPicture } from './TextPicture.ts';

/** The highest resolution. More can't be seen and would heat up phones. */
const MOST_PIXELS_PER_POINT = 2;
/** The maximum height of the picture in pixels. */
const MOST_PIXELS_HIGH = 1440;
/**
 * Textures that aren't shown are removed from the graphics card after this time. It's long, because some pictures of a
 * match appear only every few minutes, and an upload then would slow down the frame.
 */
const KEPT_MS = 10 * 60_000;

const NO_CARD = 'no graphics card';
/** Most browsers restore a lost WebGL context at once. After this time a message is shown. */
const PATIENCE_MS = 3000;

/** Draws the stage on a canvas that fills its parent element. */
export class Renderer2D {
  private readonly pixi = new WebGLRenderer();
  /** The stage's position on the page: scaled, and rotated in tall windows. */
  private readonly page = new Container();
  private readonly tree = new PictureTree({
    plain: (node, tree) => new Picture(node, tree),
    image: (node, tree) => new ImagePicture(node, tree),
    pie: (node, tree) => new PiePicture(node, tree),
    box: (node, tree) => new BoxPicture(node, tree),
    text: (node, tree) => new TextPicture(node, tree),
    signs: (node, tree) => new SignsPicture(node, tree),
    shared: (node, tree) => new SharedPicture(node, tree, this.pixi),
  });
  private readonly field: TextField;
  private width = 0;
  private height = 0;
  /** The time at which the WebGL context was lost. */
  private lostAt?: number;

  constructor(private readonly canvas: HTMLCanvasElement) {
    this.field = new TextField(canvas);
  }

  /** Rejects where the browser has no WebGL 2. */
  async start(): Promise<void> {
    const { canvas } = this;
    const context = canvas.getContext('webgl2', { alpha: false, antialias: pixelRatio() < MOST_PIXELS_PER_POINT, depth: true, stencil: true, powerPreference: 'high-performance' });
    if (!context) throw new Error("This browser can't run the game, because it doesn't support WebGL 2.");
    cutWith(context);
    await this.pixi.init({ canvas, context, background: stage.bgColor, resolution: 1, gcMaxUnusedTime: KEPT_MS, skipExtensionImports: true });
    keepFilters(this.pixi);
    canvas.addEventListener('webglcontextlost', () => {
      this.lostAt ??= clock.now();
      clock.pause(NO_CARD);
      for (const drawing of this.tree.shared) drawing.contextLost?.();
    });
    this.page.addChild(this.tree.of(stage).container);
    this.fit();
    listenToPointers(canvas);
    engine.addToFrame('draw', () => this.draw());
  }

  /** The number of textures on the graphics card. */
  get textureCount(): number {
    return this.pixi.texture.managedTextures.filter(Boolean).length;
  }

  private draw(): void {
    this.fit();
    this.field.follow();
    // While the context is lost, the game waits and changes are kept for later.
    if (this.pixi.context.isLost) {
      if (clock.now() - (this.lostAt ?? Infinity) > PATIENCE_MS) showNoGraphics(true);
      return;
    }
    this.tree.update();
    this.pixi.background.color = stage.bgColor;
    this.pixi.render({ container: this.page });
    const soon = pictures.nextToUpload();
    if (soon) this.pixi.texture.initSource(sourceOf(soon));
    if (this.lostAt !== undefined && !arePagesReloading()) this.goOn();
  }

  /** Lets the game continue after the WebGL context has been restored, with all textures. */
  private goOn(): void {
    this.lostAt = undefined;
    showNoGraphics(false);
    clock.resume(NO_CARD);
  }

  /** Adapts to the page's size. Checked in each frame, because browsers don't report every change. */
  private fit(): void {
    const shown = shownSize(this.canvas);
    if (shown.width === 0 || shown.height === 0) return;
    const ratio = Math.min(pixelRatio(), stage.mostPixelRatio, MOST_PIXELS_HIGH / Math.min(shown.width, shown.height));
    const width = Math.round(shown.width * ratio);
    const height = Math.round(shown.height * ratio);
    if (width === this.width && height === this.height) return;
    this.width = width;
    this.height = height;
    this.pixi.resize(width, height);
    stage.setDisplay(shown.width, shown.height);
    this.tree.unit = Math.min(width, height) / stage.height;
    this.page.scale.set(this.tree.unit);
    this.page.rotation = stage.isTurned ? Math.PI / 2 : 0;
    this.page.x = stage.isTurned ? width : 0;
    redrawAll(stage);
  }
}

/** Redraws texts and blurs, which depend on the resolution. */
function redrawAll(node: Node2D): void {
  if (!node.picture) return;
  if (node.changes === 0) node.picture.markChanged();
  node.changes = Change.ALL;
  for (const child of node.children) redrawAll(child);
}

export async function startRenderer(canvas: HTMLCanvasElement): Promise<Renderer2D> {
  const renderer = new Renderer2D(canvas);
  try {
    await renderer.start();
  } catch (error) {
    report(error, "The renderer couldn't be started");
    throw error;
  }
  return renderer;
}

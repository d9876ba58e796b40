import 'pixi.js/filters';
import 'pixi.js/graphics';
import 'pixi.js/mesh';
import 'pixi.js/sprite-nine-slice';
import { Container, WebGLRenderer } from 'pixi.js';
import { arePagesComing } from '../assets/ImagePage.ts';
import { pictures } from '../assets/pictures.ts';
import { showDarkness } from '../host/page.ts';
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
import { cutWith } from './masks.ts';
import { Picture } from './Picture.ts';
import { PiePicture } from './PiePicture.ts';
import { PictureTree } from './PictureTree.ts';
import { SharedPicture } from './SharedPicture.ts';
import { SignsPicture } from './SignsPicture.ts';
import { TextPicture } from './TextPicture.ts';

/** Finer screens are drawn no finer than this: nobody sees it, and phones get hot. */
const MOST_PIXELS_PER_POINT = 2;
const MOST_PIXELS_HIGH = 1440;
/** What nobody shows leaves the graphics card after so long. Some of a match's pictures are seen once in minutes, and just then a frame mustn't stall. */
const KEPT_MS = 10 * 60_000;

const NO_CARD = 'no graphics card';
/** Most browsers give it back at once. */
const PATIENCE_MS = 3000;

/** Draws the stage on a canvas that fills its parent element. */
export class Renderer2D {
  private readonly pixi = new WebGLRenderer();
  /** Holds the stage as it lies on the page: scaled, and turned in tall windows. */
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
  /** When the graphics card went away. */
  private lostAt?: number;

  constructor(private readonly canvas: HTMLCanvasElement) {
    this.field = new TextField(canvas);
  }

  /** Rejects where the browser has no WebGL 2. */
  async start(): Promise<void> {
    const { canvas } = this;
    const context = canvas.getContext('webgl2', { alpha: false, antialias: pixelRatio() < MOST_PIXELS_PER_POINT, depth: true, stencil: true, powerPreference: 'high-performance' });
    if (!context) throw new Error('This browser cannot draw the game: it has no WebGL 2.');
    cutWith(context);
    await this.pixi.init({ canvas, context, background: stage.bgColor, resolution: 1, gcMaxUnusedTime: KEPT_MS, skipExtensionImports: true });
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

  /** Pictures and texts on the graphics card. */
  get textureCount(): number {
    return this.pixi.texture.managedTextures.filter(Boolean).length;
  }

  private draw(): void {
    this.fit();
    this.field.follow();
    // Changes wait until the browser gives the graphics card back, and the game with them.
    if (this.pixi.context.isLost) {
      if (clock.now() - (this.lostAt ?? Infinity) > PATIENCE_MS) showDarkness(true);
      return;
    }
    this.tree.update();
    this.pixi.background.color = stage.bgColor;
    this.pixi.render({ container: this.page });
    const soon = pictures.nextAnnounced();
    if (soon) this.pixi.texture.initSource(sourceOf(soon));
    if (this.lostAt !== undefined && !arePagesComing()) this.goOn();
  }

  /** The graphics card is back, with all pictures. */
  private goOn(): void {
    this.lostAt = undefined;
    showDarkness(false);
    clock.resume(NO_CARD);
  }

  /** Follows the size of the page. Browsers don't tell of every change, so it's looked at each frame. */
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

/** Texts and blurs are made for one size of the picture. */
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
    report(error, 'The picture could not be started');
    throw error;
  }
  return renderer;
}

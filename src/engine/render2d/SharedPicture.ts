import { Container, Matrix, RenderContainer, RenderTexture, Sprite, type BindOptions, type GlRenderTarget, type WebGLRenderer } from 'pixi.js';
import { stage } from '../stage/stage.ts';
import type { Node2D } from '../ui/Node2D.ts';
import { Picture } from './Picture.ts';
import type { PictureTree } from './PictureTree.ts';

/**
 * Lets a node draw itself with the shared WebGL context, at its place among the other nodes.
 * Filters and soft masks render their nodes into textures that are upside down and as small as possible. In that case the
 * node is first drawn separately, and then inserted like any other picture.
 */
export class SharedPicture extends Picture {
  private readonly drawing = new RenderContainer({ render: () => this.drawHere(), addBounds: () => {} });
  private readonly whole = new Container();
  private readonly bound = {} as BindOptions;
  private readonly onCanvas = new Matrix();
  private offscreen?: RenderTexture;
  private readonly sheet = new Sprite();

  constructor(
    node: Node2D,
    tree: PictureTree,
    private readonly renderer: WebGLRenderer,
  ) {
    super(node, tree);
    tree.shared.add(node.shared!);
    tree.watching.add(this);
    this.whole.addChild(this.drawing, this.sheet);
  }

  protected override get own() {
    return this.whole;
  }

  override destroy(): void {
    this.tree.shared.delete(this.node.shared!);
    this.tree.watching.delete(this);
    super.destroy();
    this.dropOffscreen();
    this.whole.destroy({ children: true });
  }

  beforeDrawing(): void {
    const isAside = this.node.displayedInStage && isDrawnToTexture(this.container);
    this.drawing.visible = !isAside;
    this.sheet.visible = isAside;
    if (isAside) this.drawOffscreen();
    else this.dropOffscreen();
  }

  private drawHere(): void {
    const { renderer } = this;
    const target = renderer.renderTarget.renderTarget;
    const { stencilMode, stencilReference } = renderer.renderTarget.getGpuRenderTarget(target);
    renderer.renderTarget.getBindState(this.bound);
    this.draw(null);
    renderer.renderTarget.bind(this.bound);
    renderer.stencil.setStencilMode(stencilMode, stencilReference);
  }

  private drawOffscreen(): void {
    const { renderer, sheet, container, onCanvas } = this;
    const { width, height } = renderer.canvas;
    if (this.offscreen?.width !== width || this.offscreen.height !== height) {
      this.dropOffscreen();
      this.offscreen = RenderTexture.create({ width, height });
      sheet.texture = this.offscreen;
    }
    const target = renderer.renderTarget.bind({ target: this.offscreen, clear: true, clearColor: [0, 0, 0, 0] });
    this.draw((renderer.renderTarget.getGpuRenderTarget(target) as GlRenderTarget).framebuffer);
    // The picture must cover the whole canvas, whatever the transforms of the node's parents are.
    onCanvas.set(1, 0, 0, -1, 0, height).prepend(container.getGlobalTransform(new Matrix(), false).invert());
    sheet.setFromMatrix(onCanvas);
  }

  private draw(framebuffer: WebGLFramebuffer | null): void {
    const { gl, canvas } = this.renderer;
    const { width, height } = canvas;
    // If it's inserted as a picture, the parents' alpha is applied by the 2D layer.
    const alpha = framebuffer ? 1 : wholeAlpha(this.node);
    this.node.shared!.draw({ canvas: canvas as HTMLCanvasElement, gl, width, height, turned: stage.isTurned, framebuffer, alpha });
    gl.disable(gl.STENCIL_TEST);
    gl.colorMask(true, true, true, true);
    // Pixi assumes this value after a reset. With another one, the transparent parts of filtered and masked nodes would be black.
    gl.clearColor(0, 0, 0, 0);
    this.renderer.resetState();
  }

  private dropOffscreen(): void {
    this.offscreen?.destroy(true);
    this.offscreen = undefined;
  }
}

function isDrawnToTexture(container: Container): boolean {
  let isIn = false;
  for (let each: Container | null = container; each; each = each.parent) {
    if (!each.visible) return false;
    isIn ||= each.effects?.some(effect => effect.pipe !== 'stencilMask') ?? false;
  }
  return isIn;
}

function wholeAlpha(node: Node2D): number {
  let alpha = 1;
  for (let each: Node2D | null = node; each; each = each.parent) alpha *= each.alpha;
  return alpha;
}

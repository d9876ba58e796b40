import { RenderContainer, type BindOptions, type GlRenderTarget, type WebGLRenderer } from 'pixi.js';
import { stage } from '../stage/stage.ts';
import type { Node2D } from '../ui/Node2D.ts';
import { Picture } from './Picture.ts';
import type { PictureTree } from './PictureTree.ts';

/** Lets a node draw itself with the shared context, in its place between the others. */
export class SharedPicture extends Picture {
  private readonly drawing = new RenderContainer({
    render: renderer => this.draw(renderer as WebGLRenderer),
    // A filter around it needs room for the whole stage.
    addBounds: bounds => {
      bounds.minX = bounds.minY = 0;
      bounds.maxX = stage.width;
      bounds.maxY = stage.height;
    },
  });
  private readonly bound = {} as BindOptions;

  constructor(node: Node2D, tree: PictureTree) {
    super(node, tree);
    tree.shared.add(node.shared!);
  }

  protected override get own() {
    return this.drawing;
  }

  override destroy(): void {
    super.destroy();
    this.tree.shared.delete(this.node.shared!);
    this.drawing.destroy();
  }

  private draw(renderer: WebGLRenderer): void {
    const { gl } = renderer;
    const target = renderer.renderTarget.renderTarget;
    const gpuTarget = renderer.renderTarget.getGpuRenderTarget(target) as GlRenderTarget;
    renderer.renderTarget.getBindState(this.bound);
    this.node.shared!.draw({
      canvas: renderer.canvas as HTMLCanvasElement,
      gl,
      width: target.pixelWidth,
      height: target.pixelHeight,
      turned: stage.isTurned,
      framebuffer: target.isRoot ? null : gpuTarget.framebuffer,
      alpha: wholeAlpha(this.node),
    });
    gl.disable(gl.STENCIL_TEST);
    gl.colorMask(true, true, true, true);
    renderer.resetState();
    renderer.renderTarget.bind(this.bound);
    renderer.stencil.setStencilMode(gpuTarget.stencilMode, gpuTarget.stencilReference);
  }
}

function wholeAlpha(node: Node2D): number {
  let alpha = 1;
  for (let each: Node2D | null = node; each; each = each.parent) alpha *= each.alpha;
  return alpha;
}

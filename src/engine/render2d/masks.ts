import { AlphaMask, StencilMask, type AlphaMaskPipe, type Container, type WebGLRenderer } from 'pixi.js';
import { Image } from '../ui/Image.ts';
import { Label } from '../ui/Label.ts';
import type { Node2D } from '../ui/Node2D.ts';

export type MaskEffect = AlphaMask | StencilMask;

/** Whether there's a stencil buffer, which some hosts don't offer. */
let hasStencil = true;

export function cutWith(context: WebGL2RenderingContext): void {
  hasStencil = context.getContextAttributes()?.stencil ?? false;
}

/**
 * Makes alpha masks work inside nodes with a filter. After drawing such a mask, Pixi returns to the target that was pushed
 * last. A filter doesn't push its texture, so the rest of a grey or blurred node would be drawn directly on the canvas, in
 * the wrong place.
 */
export function keepFilters({ renderPipes, renderTarget }: WebGLRenderer): void {
  const pipe = renderPipes.alphaMask as AlphaMaskPipe;
  const execute = pipe.execute.bind(pipe);
  pipe.execute = instruction => {
    if (instruction.action === 'pushMaskBegin') renderTarget.push(renderTarget.getBindState());
    execute(instruction);
    if (instruction.action !== 'pushMaskEnd') return;
    // Removes what was pushed above. The masked node is drawn into the present target.
    const present = renderTarget.getBindState();
    renderTarget.pop();
    renderTarget.bind(present);
  };
}

/** Pictures and texts need an alpha mask because of their soft edges. Shapes use the stencil, which is faster. */
export function maskEffect(mask: Node2D, drawing: Container): MaskEffect {
  return isSoft(mask) ? new AlphaMask({ mask: drawing }) : shapeEffect(drawing);
}

export function shapeEffect(drawing: Container): MaskEffect {
  return hasStencil ? new StencilMask({ mask: drawing }) : new AlphaMask({ mask: drawing });
}

function isSoft(node: Node2D): boolean {
  return (node instanceof Image && node.skin !== '') || node instanceof Label || node.children.some(isSoft);
}

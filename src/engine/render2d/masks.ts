import { AlphaMask, StencilMask, type Container } from 'pixi.js';
import { Image } from '../ui/Image.ts';
import { Label } from '../ui/Label.ts';
import type { Node2D } from '../ui/Node2D.ts';

export type MaskEffect = AlphaMask | StencilMask;

/** Some hosts don't offer a stencil buffer. */
let hasStencil = true;

export function cutWith(context: WebGL2RenderingContext): void {
  hasStencil = context.getContextAttributes()?.stencil ?? false;
}

/** Pictures and texts need an alpha mask because of their soft edges. Shapes use the stencil, which is faster. */
export function maskEffect(mask: Node2D, drawing: Container): MaskEffect {
  if (hasStencil && !isSoft(mask)) return new StencilMask({ mask: drawing });
  return new AlphaMask({ mask: drawing });
}

function isSoft(node: Node2D): boolean {
  return (node instanceof Image && node.skin !== '') || node instanceof Label || node.children.some(isSoft);
}

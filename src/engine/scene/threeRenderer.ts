import { LinearSRGBColorSpace, NoToneMapping, WebGLRenderer } from 'three';
import { bringTexturesAgain } from '../materials/graphicsTexture.ts';
import type { SharedContext } from '../render2d/SharedContext.ts';

let made: { canvas: HTMLCanvasElement; renderer: WebGLRenderer } | undefined;

/** three on the page's one context. All scenes draw with it, so that they share pictures and meshes there. */
export function threeRenderer({ canvas, gl }: SharedContext): WebGLRenderer {
  if (made?.canvas !== canvas) {
    // Other users of the context leave these on, and three makes its first textures before it looks: at the start, and
    // after the context was lost.
    const clean = () => {
      gl.pixelStorei(gl.UNPACK_FLIP_Y_WEBGL, false);
      gl.pixelStorei(gl.UNPACK_PREMULTIPLY_ALPHA_WEBGL, false);
    };
    clean();
    canvas.addEventListener('webglcontextrestored', () => {
      clean();
      bringTexturesAgain();
    });
    const renderer = new WebGLRenderer({ canvas, context: gl });
    renderer.autoClear = false;
    // The materials do both themselves, so that a picture drawn aside looks the same.
    renderer.toneMapping = NoToneMapping;
    renderer.outputColorSpace = LinearSRGBColorSpace;
    made = { canvas, renderer };
  }
  return made.renderer;
}

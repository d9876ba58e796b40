import { LinearSRGBColorSpace, NoToneMapping, WebGLRenderer } from 'three';
import { reloadTextures } from '../materials/graphicsTexture.ts';
import type { SharedContext } from '../render2d/SharedContext.ts';

let made: { canvas: HTMLCanvasElement; renderer: WebGLRenderer } | undefined;

/** The three.js renderer for the page's WebGL context. All scenes share it, and with it textures and meshes on the graphics card. */
export function threeRenderer({ canvas, gl }: SharedContext): WebGLRenderer {
  if (made?.canvas !== canvas) {
    // The 2D layer leaves these settings on. three.js doesn't reset them before its first textures, at the start and
    // after the context was lost.
    const clean = () => {
      gl.pixelStorei(gl.UNPACK_FLIP_Y_WEBGL, false);
      gl.pixelStorei(gl.UNPACK_PREMULTIPLY_ALPHA_WEBGL, false);
    };
    clean();
    canvas.addEventListener('webglcontextrestored', () => {
      clean();
      reloadTextures();
    });
    const renderer = new WebGLRenderer({ canvas, context: gl });
    renderer.autoClear = false;
    // The materials do both themselves, so that a scene looks the same when it's drawn into a separate texture.
    renderer.toneMapping = NoToneMapping;
    renderer.outputColorSpace = LinearSRGBColorSpace;
    made = { canvas, renderer };
  }
  return made.renderer;
}

import { NoBlending, ShaderMaterial } from 'three';
import type { ShaderData } from './ShaderData.ts';

const vertexShader = /* glsl */ `
varying vec2 vUv;
void main() {
  vUv = position.xy * 0.5 + 0.5;
  gl_Position = vec4(position.xy, 0.0, 1.0);
}`;

/**
 * A shader for post-processing. Its fragment stage reads the picture from `u_MainTex` at `vUv`, in sRGB colours, and
 * declares the values of its `ShaderData`.
 */
export class ScreenShader {
  /** Engine only: the material that draws the effect over the whole picture. */
  readonly pass: ShaderMaterial;

  constructor(
    readonly name: string,
    fragmentShader: string,
  ) {
    this.pass = new ShaderMaterial({
      name,
      vertexShader,
      fragmentShader: `uniform sampler2D u_MainTex;\nvarying vec2 vUv;\n${fragmentShader}`,
      depthTest: false,
      depthWrite: false,
      toneMapped: false,
      blending: NoBlending,
    });
  }

  /** Engine only: returns the material, set to these values. */
  use({ uniforms }: ShaderData): ShaderMaterial {
    this.pass.uniforms = uniforms;
    this.pass.uniformsNeedUpdate = true;
    return this.pass;
  }

  destroy(): void {
    this.pass.dispose();
  }
}

import { NoBlending, ShaderMaterial } from 'three';

export const screenVertex = /* glsl */ `
varying vec2 vUv;
void main() {
  vUv = position.xy * 0.5 + 0.5;
  gl_Position = vec4(position.xy, 0.0, 1.0);
}`;

/**
 * Changes a whole picture. Its fragment stage reads the picture as it is from `u_MainTex` at `vUv`, as it's seen and not
 * as light, and declares the numbers that it was given.
 */
export class ScreenShader {
  /** Engine only. */
  readonly pass: ShaderMaterial;

  constructor(
    readonly name: string,
    fragmentShader: string,
    numbers: Record<string, number> = {},
  ) {
    const uniforms = Object.fromEntries(Object.entries(numbers).map(([key, value]) => [key, { value }]));
    this.pass = new ShaderMaterial({
      name,
      uniforms: { ...uniforms, u_MainTex: { value: null } },
      vertexShader: screenVertex,
      fragmentShader: `uniform sampler2D u_MainTex;\nvarying vec2 vUv;\n${fragmentShader}`,
      depthTest: false,
      depthWrite: false,
      toneMapped: false,
      blending: NoBlending,
    });
  }

  getNumber(name: string): number {
    return this.pass.uniforms[name]!.value as number;
  }

  setNumber(name: string, value: number): void {
    this.pass.uniforms[name]!.value = value;
  }

  destroy(): void {
    this.pass.dispose();
  }
}

import { BufferGeometry, Float32BufferAttribute, Mesh, ShaderMaterial } from 'three';

const vertexShader = /* glsl */ `
varying vec2 vPlace;
void main() {
  vPlace = position.xy;
  gl_Position = vec4(position.xy, 0.0, 1.0);
}`;

const fragmentShader = /* glsl */ `
uniform float uStrength;
varying vec2 vPlace;
void main() {
  vec2 outward = vPlace * vec2(0.78, 0.85);
  gl_FragColor = vec4(0.02, 0.015, 0.07, smoothstep(0.35, 1.45, dot(outward, outward)) * uStrength);
}`;

/** Drawn after everything else. */
const LAST = 1e6;

/** Darkens the edges of the picture. */
export class Vignette extends Mesh<BufferGeometry, ShaderMaterial> {
  constructor() {
    const geometry = new BufferGeometry();
    geometry.setAttribute('position', new Float32BufferAttribute([-1, -1, 0, 3, -1, 0, -1, 3, 0], 3));
    super(
      geometry,
      new ShaderMaterial({
        uniforms: { uStrength: { value: 0 } },
        vertexShader,
        fragmentShader,
        transparent: true,
        depthTest: false,
        depthWrite: false,
        toneMapped: false,
      }),
    );
    this.frustumCulled = false;
    this.renderOrder = LAST;
    this.visible = false;
  }

  /** From 0 to 1. */
  set strength(value: number) {
    this.visible = value > 0;
    this.material.uniforms.uStrength!.value = value;
  }

  destroy(): void {
    this.removeFromParent();
    this.geometry.dispose();
    this.material.dispose();
  }
}

import { BufferGeometry, CustomBlending, DoubleSide, DynamicDrawUsage, InterleavedBuffer, InterleavedBufferAttribute, MaxEquation, Mesh, OneFactor, OrthographicCamera, ShaderMaterial, Vector4, WebGLRenderTarget, type WebGLRenderer } from 'three';
import type { FigureShadow } from './FigureShadow.ts';

const ACROSS = 2;
const DOWN = 4;
const FIELD = { width: 128, height: 64 } as const;
/** The number of shadows that fit into the texture. */
export const MOST_SHADOWS = ACROSS * DOWN;
/** A gap between the fields, so that they don't affect each other. */
const GAP = 0.02;
/** The greatest height above the feet that can be stored, in metres. */
const HIGHEST = 4;

const vertexShader = /* glsl */ `
attribute vec2 told;
varying vec2 vTold;
void main() {
  vTold = told;
  gl_Position = vec4(position.xy, 0.0, 1.0);
}`;

const fragmentShader = /* glsl */ `
varying vec2 vTold;
void main() {
  gl_FragColor = vec4(vTold, 0.0, 1.0);
}`;

/**
 * For shaders: reads the texture at a point of a field, from 0 to 1. Returns the darkness there and the height of what
 * casts the shadow.
 */
export const askShadowPicture = /* glsl */ `
vec2 shadowAt(sampler2D picture, int field, vec2 at) {
  at = mix(vec2(${GAP}), vec2(${1 - GAP}), at) + vec2(field % ${ACROSS}, field / ${ACROSS});
  return texture2D(picture, at / vec2(${ACROSS}, ${DOWN})).rg * vec2(1.0, ${HIGHEST.toFixed(1)});
}`;

/** The shadows of all figures as seen from the light, side by side in one texture. Overlapping parts of a shadow don't get darker. */
export class ShadowPicture {
  private readonly target = new WebGLRenderTarget(ACROSS * FIELD.width, DOWN * FIELD.height, { depthBuffer: false });
  private readonly mesh: Mesh<BufferGeometry, ShaderMaterial>;
  private readonly eye = new OrthographicCamera();
  private corners = new InterleavedBuffer(new Float32Array(0), 4);

  constructor() {
    const material = new ShaderMaterial({ vertexShader, fragmentShader, depthTest: false, depthWrite: false, side: DoubleSide });
    Object.assign(material, { blending: CustomBlending, blendEquation: MaxEquation, blendSrc: OneFactor, blendDst: OneFactor });
    this.mesh = new Mesh(new BufferGeometry(), material);
    this.mesh.frustumCulled = false;
  }

  get texture() {
    return this.target.texture;
  }

  /** The lower corner of a field in metres, and the scale from metres to the field's size. */
  static view({ bounds: { min, max } }: FigureShadow, out: Vector4): void {
    out.set(min.x, min.y, 1 / (max.x - min.x), 1 / (max.y - min.y));
  }

  draw(renderer: WebGLRenderer, shadows: readonly FigureShadow[]): void {
    const count = shadows.reduce((sum, { corners }) => sum + corners.length, 0) / 4;
    if (count > this.corners.count) this.grow(count * 1.5);
    const to = this.corners.array as Float32Array;
    let at = 0;
    shadows.forEach((shadow, field) => {
      const { corners } = shadow;
      ShadowPicture.view(shadow, seen);
      const place = (share: number, first: number, fields: number) => ((GAP + share * (1 - 2 * GAP) + first) / fields) * 2 - 1;
      for (let i = 0; i < corners.length; i += 4) {
        to[at++] = place((corners[i]! - seen.x) * seen.z, field % ACROSS, ACROSS);
        to[at++] = place((corners[i + 1]! - seen.y) * seen.w, Math.floor(field / ACROSS), DOWN);
        to[at++] = corners[i + 3]!;
        to[at++] = corners[i + 2]! / HIGHEST;
      }
    });
    this.corners.clearUpdateRanges();
    this.corners.addUpdateRange(0, at);
    this.corners.needsUpdate = true;
    this.mesh.geometry.setDrawRange(0, count);
    renderer.setRenderTarget(this.target);
    renderer.setClearColor(0, 0);
    renderer.clear();
    renderer.render(this.mesh, this.eye);
    renderer.setRenderTarget(null);
  }

  destroy(): void {
    this.target.dispose();
    this.mesh.geometry.dispose();
    this.mesh.material.dispose();
  }

  private grow(room: number): void {
    this.corners = new InterleavedBuffer(new Float32Array(Math.ceil(room) * 4), 4).setUsage(DynamicDrawUsage);
    this.mesh.geometry.dispose();
    this.mesh.geometry = new BufferGeometry()
      .setAttribute('position', new InterleavedBufferAttribute(this.corners, 2, 0))
      .setAttribute('told', new InterleavedBufferAttribute(this.corners, 2, 2));
  }
}

const seen = new Vector4();

import {
  AddEquation,
  BufferGeometry,
  CustomBlending,
  Float32BufferAttribute,
  Mesh,
  OneFactor,
  OneMinusSrcAlphaFactor,
  OrthographicCamera,
  WebGLRenderTarget,
  type ShaderMaterial,
  type WebGLRenderer,
} from 'three';
import { ScreenShader } from '../materials/ScreenShader.ts';
import { ShaderData } from '../materials/ShaderData.ts';
import type { PostProcess, PostProcessContext } from './PostProcess.ts';
import { samplesOf } from './samplesOf.ts';

const COPYING = /* glsl */ `
uniform float uAlpha;
void main() {
  gl_FragColor = texture2D(u_MainTex, vUv) * uAlpha;
}`;

/** A separate texture to draw into. It can be changed by effects, and is then drawn to its final place. */
export class OffscreenPicture implements PostProcessContext {
  private drawn: WebGLRenderTarget | undefined;
  private readonly changed: (WebGLRenderTarget | undefined)[] = [];
  private latest: WebGLRenderTarget | undefined;
  private readonly eye = new OrthographicCamera();
  private readonly sheet = new Mesh<BufferGeometry, ShaderMaterial>(new BufferGeometry());
  private readonly copying = new ScreenShader('copying', COPYING);
  private readonly copyingData = new ShaderData();

  constructor(private readonly renderer: WebGLRenderer) {
    this.sheet.geometry.setAttribute('position', new Float32BufferAttribute([-1, -1, 0, 3, -1, 0, -1, 3, 0], 3));
    this.sheet.frustumCulled = false;
    // The texture's colours are already multiplied by alpha.
    Object.assign(this.copying.pass, { blending: CustomBlending, blendEquation: AddEquation, blendSrc: OneFactor, blendDst: OneMinusSrcAlphaFactor });
  }

  /** Clears the texture. From now on everything is drawn into it. */
  begin(width: number, height: number): void {
    const { renderer } = this;
    if (this.drawn?.width !== width || this.drawn.height !== height) {
      this.dropTargets();
      this.drawn = new WebGLRenderTarget(width, height, { samples: samplesOf(renderer) });
    }
    this.latest = this.drawn;
    renderer.setRenderTarget(this.drawn);
    renderer.setClearColor(0, 0);
    renderer.clear();
  }

  apply({ effects }: PostProcess): void {
    for (const effect of effects) effect.render(this);
  }

  blit(shader: ScreenShader, data: ShaderData): void {
    const { width, height } = this.drawn!;
    const which = this.latest === this.changed[0] ? 1 : 0;
    const target = (this.changed[which] ??= new WebGLRenderTarget(width, height, { depthBuffer: false }));
    this.renderer.setRenderTarget(target);
    this.draw(shader, data);
    this.latest = target;
  }

  /** Draws the texture over the present target. */
  drawToTarget(alpha: number): void {
    this.copyingData.setNumber('uAlpha', alpha);
    this.draw(this.copying, this.copyingData);
  }

  destroy(): void {
    this.dropTargets();
    this.sheet.geometry.dispose();
    this.copying.destroy();
  }

  private dropTargets(): void {
    this.drawn?.dispose();
    for (const target of this.changed) target?.dispose();
    this.changed.length = 0;
    this.drawn = this.latest = undefined;
  }

  private draw(shader: ScreenShader, data: ShaderData): void {
    data.uniforms.u_MainTex = { value: this.latest!.texture };
    this.sheet.material = shader.use(data);
    this.renderer.render(this.sheet, this.eye);
  }
}

import { CustomBlending, OneFactor, ShaderMaterial, ZeroFactor, type BufferGeometry, type Camera, type Object3D, type Scene, type WebGLRenderer } from 'three';
import { lookOf, PLAIN } from './ObjectLook.ts';
import { applyStates, type PassStates } from './PassStates.ts';
import { sceneLook } from './sceneLook.ts';
import type { Surface } from './Surface.ts';
import { LOOKS, surfaceFragment, surfaceVertex, type Look } from './surfaceShader.ts';

/** A pass that draws a mesh once, with a certain look and certain states. */
export class SurfacePass extends ShaderMaterial {
  /** The final states, after material and pass have been combined. */
  states!: Readonly<PassStates>;
  /** Whether it becomes transparent where it hides the figure that the camera follows. */
  private readonly isVeiled: boolean;

  constructor(surface: Surface, look: Look, states: PassStates) {
    super({
      defines: { LOOK: LOOKS.indexOf(look) },
      uniforms: { ...surface.uniforms, ...sceneLook, uTint: { value: PLAIN.tint }, uLight: { value: PLAIN.light }, uOpaque: { value: 0 } },
      vertexShader: surfaceVertex,
      fragmentShader: surfaceFragment,
      vertexColors: true,
      toneMapped: false,
    });
    this.isVeiled = look === 'lit' || look === 'crystal';
    this.setStates(states);
  }

  setStates(states: PassStates): void {
    this.states = states;
    applyStates(states, this);
    this.uniforms.uOpaque!.value = states.blend === 'off' ? 1 : 0;
  }

  /** three.js sets the uniforms of a shared material only once for all its meshes, so the values of each object are set here. */
  override onBeforeRender(_renderer: WebGLRenderer, _scene: Scene, _camera: Camera, _geometry: BufferGeometry, object: Object3D): void {
    const look = lookOf(object);
    this.uniforms.uTint!.value = look.tint;
    this.uniforms.uLight!.value = look.light;
    this.uniformsNeedUpdate = true;
    const isSoft = (this.isVeiled || this.uniforms.uAlphaTest!.value > 0) && this.states.blend === 'off';
    if (isSoft !== this.alphaToCoverage) this.soften(isSoft);
  }

  /**
   * Switches soft edges on or off, for leaves and figures: alpha is then the share of a pixel that they cover, and isn't
   * written to the picture. So it works in any drawing order.
   */
  private soften(isSoft: boolean): void {
    this.alphaToCoverage = isSoft;
    applyStates(this.states, this);
    if (isSoft) Object.assign(this, { blending: CustomBlending, blendSrc: OneFactor, blendDst: ZeroFactor, blendSrcAlpha: ZeroFactor, blendDstAlpha: OneFactor });
  }
}

import type { Texture } from '../assets/Texture.ts';
import { Color } from '../math/Color.ts';
import { Material } from './Material.ts';
import { OPAQUE_STATES, type PassStates } from './PassStates.ts';
import { RenderQueue } from './RenderQueue.ts';
import { SurfacePass } from './SurfacePass.ts';

/** The material of lights, smoke and pictures in front of the camera: a texture and a colour, without lighting. */
export class EffectMaterial extends Material {
  /** Its alpha is the opacity. */
  color = new Color();

  constructor(
    private readonly blend: PassStates['blend'] = 'alpha',
    private readonly isDoubleSided = true,
  ) {
    super();
    this.renderQueue = RenderQueue.TRANSPARENT;
    const states = { ...OPAQUE_STATES, depthWrite: false, cull: isDoubleSided ? 'none' : 'back', blend } as const;
    this.$passes = [new SurfacePass(this.surface, blend === 'alpha' ? 'unlit' : 'glow', states)];
  }

  get texture(): Texture | null {
    return this.surface.map;
  }

  set texture(value: Texture | null) {
    this.surface.map = value;
  }

  clone(): EffectMaterial {
    const copy = new EffectMaterial(this.blend, this.isDoubleSided);
    copy.surface.copy(this.surface);
    copy.color = this.color.clone();
    copy.name = this.name;
    copy.renderQueue = this.renderQueue;
    return copy;
  }

  prepare(): void {
    const { r, g, b, a } = this.color;
    this.surface.uniforms.uColor.value.set(r, g, b, a);
  }
}

import type { Texture } from '../assets/Texture.ts';
import { Color } from '../math/Color.ts';
import { Material } from './Material.ts';
import { OPAQUE_STATES } from './PassStates.ts';
import { RenderQueue } from './RenderQueue.ts';
import { SurfacePass } from './SurfacePass.ts';

/** The material of lights, smoke and pictures in front of the camera: a texture and a colour, without lighting. */
export class EffectMaterial extends Material {
  /** Its alpha is the opacity. */
  color = new Color();

  constructor(
    private readonly isAdded = false,
    private readonly isDoubleSided = true,
  ) {
    super();
    this.renderQueue = RenderQueue.TRANSPARENT;
    const states = { ...OPAQUE_STATES, depthWrite: false, cull: isDoubleSided ? 'none' : 'back', blend: isAdded ? 'veil' : 'alpha' } as const;
    this.drawings = [new SurfacePass(this.surface, isAdded ? 'glow' : 'unlit', states)];
  }

  get texture(): Texture | null {
    return this.surface.map;
  }

  set texture(value: Texture | null) {
    this.surface.map = value;
  }

  clone(): EffectMaterial {
    const copy = new EffectMaterial(this.isAdded, this.isDoubleSided);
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

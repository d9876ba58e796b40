import { Color } from '../math/Color.ts';
import { LitMaterial } from './LitMaterial.ts';
import { RenderQueue } from './RenderQueue.ts';
import { shaderLibrary } from './shaderLibrary.ts';

/**
 * Draws its mesh in several passes with different looks and depth tests, for example once behind walls and once in front
 * of them. It must be drawn after the walls.
 */
export class MultiPassMaterial extends LitMaterial {
  /** The colour for the look "rim". */
  flatColor = new Color(1, 0.7, 0.4, 1);

  constructor(readonly shaderName: string) {
    super(shaderLibrary.find(shaderName));
    // The passes have their own states, so the material itself starts without any.
    this.states = {};
    this.setStates({});
    this.renderQueue = RenderQueue.TRANSPARENT;
  }

  override clone(): MultiPassMaterial {
    const copy = new (this.constructor as new (shaderName: string) => MultiPassMaterial)(this.shaderName);
    copy.flatColor = this.flatColor.clone();
    return this.copyInto(copy);
  }

  override prepare(): void {
    super.prepare();
    const { r, g, b, a } = this.flatColor;
    this.surface.uniforms.uRimColor.value.set(r, g, b, a);
  }
}

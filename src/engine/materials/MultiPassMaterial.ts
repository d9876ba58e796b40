import { Color } from '../math/Color.ts';
import { LitMaterial } from './LitMaterial.ts';
import { RenderQueue } from './RenderQueue.ts';
import { shaderLibrary } from './shaderLibrary.ts';

/**
 * Draws its mesh several times, each time with a look and a depth test of its own: behind walls so, before them so.
 * It belongs into a queue after that of the walls.
 */
export class MultiPassMaterial extends LitMaterial {
  /** What the look "rim" is painted with. */
  flatColor = new Color(1, 0.7, 0.4, 1);

  constructor(readonly shaderName: string) {
    super(shaderLibrary.find(shaderName));
    // Nothing of the material's own yet: the passes know how to draw themselves.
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

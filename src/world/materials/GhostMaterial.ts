import { RenderMode } from '../../engine/materials/LitMaterial.ts';
import { shaderLibrary } from '../../engine/materials/shaderLibrary.ts';
import { RimMaterial } from './RimMaterial.ts';

const NAME = 'GhostMaterial';

/** The material of transparent figures. Walls hide them, but they hide nothing themselves. */
export class GhostMaterial extends RimMaterial {
  constructor() {
    super(NAME);
    this.renderMode = RenderMode.TRANSPARENT;
  }

  static initShader(): void {
    shaderLibrary.add(NAME, [{ look: 'rim', states: { depthTest: 'less', cull: 'back' } }]);
  }
}

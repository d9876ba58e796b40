import { shaderLibrary } from '../../engine/materials/shaderLibrary.ts';
import { RimMaterial } from './RimMaterial.ts';

const NAME = 'PerspectiveUnlitMaterial';

/** For props and jewels: draws parts that are behind walls as a glow, and the others normally. */
export class PerspectiveUnlitMaterial extends RimMaterial {
  constructor() {
    super(NAME);
    this.setStates({ cull: 'back' });
  }

  static initShader(): void {
    shaderLibrary.add(NAME, [
      { look: 'rim', states: { depthTest: 'greater', depthWrite: false, cull: 'back', blend: 'add' } },
      { look: 'unlit', states: { depthTest: 'less', cull: 'back' } },
    ]);
  }
}

import { MultiPassMaterial } from '../../engine/materials/MultiPassMaterial.ts';
import { shaderLibrary } from '../../engine/materials/shaderLibrary.ts';

const NAME = 'PerspectiveShader';

/**
 * Draws the parts of a model that are behind walls as a faint ghost, and the others normally. A render mode that is set
 * later overrides both.
 */
export class PerspectiveMaterial extends MultiPassMaterial {
  constructor() {
    super(NAME);
    this.setStates({ cull: 'back', blend: 'alpha' });
  }

  static initShader(): void {
    shaderLibrary.add(NAME, [
      { look: 'faint', states: { depthTest: 'greater', depthWrite: false, cull: 'back', blend: 'veil' } },
      { look: 'own', states: { depthTest: 'less', cull: 'back' } },
    ]);
  }
}

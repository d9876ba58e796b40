import { MultiPassMaterial } from '../../engine/materials/MultiPassMaterial.ts';
import { shaderLibrary } from '../../engine/materials/shaderLibrary.ts';

const NAME = 'PerspectiveShader';

/** Behind walls the model as a faint ghost of itself, before them as it is. A render mode set later wins over both. */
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

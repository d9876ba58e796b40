import { MultiPassMaterial } from '../../engine/materials/MultiPassMaterial.ts';
import { shaderLibrary } from '../../engine/materials/shaderLibrary.ts';
import type { Color } from '../../engine/math/Color.ts';

const NAME = 'XRayEffectMaterial';

/** Draws the parts of a model that are behind walls in a flat colour, and the others normally. */
export class XRayEffectMaterial extends MultiPassMaterial {
  constructor() {
    super(NAME);
    this.setStates({ cull: 'back', blend: 'alpha' });
  }

  static initShader(): void {
    shaderLibrary.add(NAME, [
      { look: 'rim', states: { depthTest: 'greater', depthWrite: false, cull: 'back', blend: 'add' } },
      { look: 'own', states: { depthTest: 'less', cull: 'back' } },
    ]);
  }

  get pColor(): Color {
    return this.flatColor;
  }

  set pColor(value: Color) {
    this.flatColor = value;
  }
}

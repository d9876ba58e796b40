import { MultiPassMaterial } from '../../engine/materials/MultiPassMaterial.ts';
import { shaderLibrary } from '../../engine/materials/shaderLibrary.ts';
import type { Color } from '../../engine/math/Color.ts';

const NAME = 'XRayMaterial';

/** Draws the parts of a model that are behind walls in a flat colour with its texture on top, and the others normally. */
export class XRayMaterial extends MultiPassMaterial {
  /** If false, the parts behind walls are blended additively and the model itself is opaque. */
  constructor(isBlended = true) {
    super(NAME);
    this.setStates(isBlended ? { cull: 'back', blend: 'alpha' } : { cull: 'back' });
  }

  static initShader(): void {
    shaderLibrary.add(NAME, [
      { look: 'rim', states: { depthTest: 'greater', depthWrite: false, cull: 'back', blend: 'add' } },
      { look: 'ambient', states: { depthTest: 'greater', depthWrite: false, cull: 'back', blend: 'veil' } },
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

import { MultiPassMaterial } from '../../engine/materials/MultiPassMaterial.ts';
import { shaderLibrary } from '../../engine/materials/shaderLibrary.ts';
import type { Color } from '../../engine/math/Color.ts';

const NAME = 'XRayMaterial';

/** Behind walls a flat colour with the model's picture over it, before them the model as it is. */
export class XRayMaterial extends MultiPassMaterial {
  /** Without the flag, what is behind walls is added to them as light, and the model itself is solid. */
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

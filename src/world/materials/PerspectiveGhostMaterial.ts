import { shaderLibrary } from '../../engine/materials/shaderLibrary.ts';
import { RimMaterial } from './RimMaterial.ts';

const NAME = 'PerspectiveGhostMaterial';

/** The material of transparent figures that are also visible through walls. */
export class PerspectiveGhostMaterial extends RimMaterial {
  constructor() {
    super(NAME);
    this.setStates({ cull: 'back', blend: 'alpha' });
  }

  static initShader(): void {
    shaderLibrary.add(NAME, [
      { look: 'rim', states: { depthTest: 'greater', depthWrite: false, cull: 'back', blend: 'add' } },
      { look: 'rim', states: { depthTest: 'less', cull: 'back' } },
    ]);
  }
}

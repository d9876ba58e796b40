import { MultiPassMaterial } from '../../engine/materials/MultiPassMaterial.ts';
import type { Color } from '../../engine/math/Color.ts';

/** Draws a model, or its parts behind walls, in one flat colour: the rim colour. */
export abstract class RimMaterial extends MultiPassMaterial {
  get rimColor(): Color {
    return this.flatColor;
  }

  set rimColor(value: Color) {
    this.flatColor = value;
  }

  get rimColorA(): number {
    return this.flatColor.a;
  }

  set rimColorA(value: number) {
    this.flatColor.a = value;
  }
}

import { GhostMaterial } from './GhostMaterial.ts';
import { PerspectiveGhostMaterial } from './PerspectiveGhostMaterial.ts';
import { PerspectiveMaterial } from './PerspectiveMaterial.ts';
import { PerspectiveUnlitMaterial } from './PerspectiveUnlitMaterial.ts';
import { XRayEffectMaterial } from './XRayEffectMaterial.ts';
import { XRayMaterial } from './XRayMaterial.ts';

/** Registers the game's own materials. Must run before the first of them is made. */
export class ShaderInit {
  static readonly instance = new ShaderInit();

  init(): void {
    PerspectiveMaterial.initShader();
    XRayMaterial.initShader();
    GhostMaterial.initShader();
    PerspectiveGhostMaterial.initShader();
    XRayEffectMaterial.initShader();
    PerspectiveUnlitMaterial.initShader();
  }
}
